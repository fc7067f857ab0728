/*
 * Puts a hand on its parent object and lines its fingertip up with the spot to touch.
 * SetParameters does this once and needs the marker to have its parent already. Each update then
 * passes the fingertip's position to the bubble helper, if the marker sits below an entity's view.
 */
#include "tutorial/helper/tutorial_marker.h"

#include "engine/scene/define_component.h"
#include "engine/space/collider.h"
#include "simulation/views/game_entity_view.h"
#include "simulation/views/rewards/reward_object_view_base.h"
#include "tutorial/helper/draw_at.h"

DEFINE_COMPONENT(game::TutorialMarker)

namespace game {

using namespace engine;

void TutorialMarker::SetParameters(Vector2 offset, float angle) {
    visual->SetLocalPosition({offset.X, offset.Y, 0});
    visual->SetLocalRotation(-angle);
    const Object* target = Owner().Parent();
    const auto* picture = target ? target->GetBelow<Collider>() : nullptr;
    const bool isGift = target && target->Get<RewardObjectViewBase>();
    if (!picture && !isGift) return;
    const Vector2 place = isGift ? target->Position().XY() : picture->TouchPoint();
    // The whole hand is shifted by the gap between fingertip and spot, which cancels the offset.
    // With the tip at (2, 3) and the spot at (5, 4), it moves by (3, 1). The rotation must be set
    // before, as it moves the tip.
    visual->SetPosition(visual->Position() + Vector3(place - tip->Position().XY()));
}

Vector3 TutorialMarker::Tip() const { return tip->Position(); }

void TutorialMarker::SetSelfDestruct(float duration) { Owner().DestroyAfter(duration); }

void TutorialMarker::OverrideSorting(int order) {
    if (overrideCanvas) DrawAt(*overrideCanvas, order);
}

void TutorialMarker::OnUpdate() {
    if (const auto* shown = Owner().GetAbove<GameEntityView>()) _bubbles.KeepOff(*shown, tip->Position());
}

}  // namespace game
