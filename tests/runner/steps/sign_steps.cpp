#include "engine/graphics/camera.h"
#include "engine/scene/scenes.h"
#include "engine/strings/format.h"
#include "engine/ui/canvas.h"
#include "engine/ui/control.h"
#include "engine/ui/layout/frame.h"
#include "engine/ui/ui.h"
#include "runner/scenario.h"
#include "simulation/game_state.h"

using namespace engine;

namespace {

std::vector<Ref<Object>> SignsOverTheBoard() {
    std::vector<Ref<Object>> signs;
    for (const Control* control : Scenes::Current().AllComponents<Control>()) {
        const Canvas* canvas = Canvas::RootOf(control->Owner());
        if (canvas && !canvas->CoversScreen()) signs.emplace_back(control->Owner());
    }
    return signs;
}

bool IsTouched(const Object& sign, Vector2 point) {
    std::vector<RaycastHit> hits;
    Ui::Current().Raycast(point, hits);
    return !hits.empty() && (hits.front().Target == &sign || hits.front().Target->IsBelow(sign));
}

bool HasTaken(const game::GameState& state) {
    return state.MovingEntity || state.MovingReward || state.MovingOffer || state.MovingFloating;
}

}  // namespace

STEP("expect drags from signs") {
    const auto& state = scenario.Run.Get<game::GameState>();
    int tried = 0;
    for (const Ref<Object>& sign : SignsOverTheBoard()) {
        if (!sign || !sign->IsActive()) continue;
        scenario.Hands.Reach(sign->Position());
        scenario.Run.Frames(30);
        const Vector2 from = sign ? Frame::Of(*sign).ScreenRect().Center() : Vector2{};
        if (!sign || !IsTouched(*sign, from)) continue;
        ++tried;
        const Vector3 view = Camera::Main()->Owner().Position();
        scenario.Hands.Down(from);
        scenario.Hands.MoveTo(from + Vector2{0, 100});
        Require(HasTaken(state) || Camera::Main()->Owner().Position() != view,
                Format("a drag from {0} moves neither its thing nor the view", sign->Path()));
        scenario.Hands.MoveTo(from);
        scenario.Hands.Up();
        scenario.Run.Frames(20);
    }
    Require(tried > 2, Format("only {0} signs can be touched here", tried));
}
