#include "tutorial/helper/tutorial_marker.h"

#include "engine/graphics/camera.h"
#include "engine/loop/frame_loop.h"
#include "engine/scene/define_component.h"
#include "engine/space/collider.h"
#include "engine/ui/canvas_group.h"
#include "engine/ui/ui.h"
#include "simulation/views/game_entity_view.h"
#include "tutorial/helper/draw_at.h"

DEFINE_COMPONENT(game::TutorialMarker)

namespace game {

using namespace engine;

void TutorialMarker::SetParameters(Vector2 offset, float angle) {
    visual->SetLocalPosition({offset.X, offset.Y, 0});
    visual->SetLocalRotation(-angle);
    const Object* target = Owner().Parent();
    const auto* picture = target ? target->GetBelow<Collider>() : nullptr;
    if (picture) visual->SetPosition(visual->Position() + Vector3(picture->TouchPoint() - tip->Position().XY()));
}

void TutorialMarker::SetSelfDestruct(float duration) { Owner().DestroyAfter(duration); }

void TutorialMarker::OverrideSorting(int order) {
    if (overrideCanvas) DrawAt(*overrideCanvas, order);
}

// Or whoever taps where it points would get what the house in front has to say.
void TutorialMarker::OnUpdate() {
    constexpr int kFramesBetween = 10;  // sooner than a finger follows
    const auto* own = Owner().GetAbove<GameEntityView>();
    if (!own || FrameLoop::Current().Clock().Frame % kFramesBetween != 0) return;
    Ui::Current().Raycast(Camera::Main()->WorldToScreen(tip->Position()), _overTip);
    for (const RaycastHit& hit : _overTip) {
        const auto* holder = hit.Target->GetAbove<GameEntityView>();
        auto* bubbles = hit.Target->GetAbove<CanvasGroup>();
        if (!holder || holder == own || !bubbles) continue;
        bubbles->BlocksRaycasts = false;
        _inTheWay.emplace_back(*bubbles);
    }
}

void TutorialMarker::OnDestroyed() {
    for (const Ref<CanvasGroup>& bubbles : _inTheWay) {
        if (bubbles) bubbles->BlocksRaycasts = true;
    }
}

}  // namespace game
