/*
 * Lets callers that hold just an entity or a reward object refresh, animate, slide and settle its
 * view. The functions that take an entity do nothing, or return an empty result, when it has no
 * view, so callers needn't check first.
 */
#include "simulation/requests/view_calls.h"

#include "board/moving/drag_looks.h"
#include "engine/motion/object_tweens.h"
#include "engine/scene/object.h"
#include "simulation/effects/view_visual_effects_controller.h"
#include "simulation/rewards/reward_object.h"
#include "simulation/views/rewards/reward_object_view_base.h"
#include "simulation/views/visual_of.h"

namespace game {

using namespace engine;

bool HasVisual(const GameEntity& entity) { return VisualOf(entity) != nullptr; }

void RefreshVisual(const GameEntity& entity) {
    if (auto* visual = VisualOf(entity)) visual->UpdateData();
}

void RefreshRewardView(const RewardObject& object) {
    // Init runs again with the object that the view already holds, so its rewards are spawned and
    // counted anew. Nobody waits for the task.
    if (object.View) object.View->Init(object.View->Object).Forget();
}

void PlayViewAnimation(const GameEntity& entity, std::string_view trigger) {
    if (entity.View) entity.View->Effects->PlayAnimation(trigger);
}

void CenterVisual(const GameEntity& entity) {
    if (auto* visual = VisualOf(entity)) visual->Owner().SetLocalPosition({});
}

Tween SlideView(const GameEntity& entity, Vector3 position, float duration) {
    Ref<GameEntityView> view = entity.View;
    if (!view) return {};
    if (view->Visual) view->Visual->StopActiveTweens();
    view->VisualPosition = entity.Position();
    view->Effects->SetEffect(ViewEffect::Move, true);
    // The callback holds a Ref and checks it, since the view can be destroyed before the slide
    // ends.
    return MoveTo(view->Owner(), position, duration).OnComplete([view] {
        if (view) view->Effects->SetEffect(ViewEffect::Move, false);
    });
}

void PutViewDown(const GameEntity& entity, Vector3 position) {
    if (!entity.View) return;
    entity.View->VisualPosition = entity.Position();
    entity.View->Owner().SetPosition(position);
    SetLifted(*entity.View, false);
}

void RestView(const GameEntity& entity) {
    if (!entity.View) return;
    entity.View->Effects->PlayAnimation(DragLook::kIdle);
    RestInGroup(*entity.View);
}

}  // namespace game
