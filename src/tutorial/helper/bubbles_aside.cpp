#include "tutorial/helper/bubbles_aside.h"

#include <utility>

#include "engine/graphics/camera.h"
#include "engine/loop/frame_loop.h"
#include "engine/scene/object.h"
#include "engine/ui/canvas_group.h"
#include "engine/ui/ui.h"
#include "simulation/views/game_entity_view.h"

namespace game {

using namespace engine;

void BubblesAside::KeepOff(const GameEntityView& shown, Vector3 place) {
    constexpr int kFramesBetween = 10;
    if (FrameLoop::Current().Clock().Frame % kFramesBetween != 0) return;
    Ui::Current().Raycast(Camera::Main()->WorldToScreen(place), _hits);
    for (const RaycastHit& hit : _hits) {
        const auto* holder = hit.Target->GetAbove<GameEntityView>();
        auto* bubbles = hit.Target->GetAbove<CanvasGroup>();
        if (!holder || holder == &shown || !bubbles) continue;
        bubbles->BlocksRaycasts = false;
        _aside.emplace_back(*bubbles);
    }
}

void BubblesAside::PutBack() {
    for (const Ref<CanvasGroup>& bubbles : std::exchange(_aside, {})) {
        if (bubbles) bubbles->BlocksRaycasts = true;
    }
}

}  // namespace game
