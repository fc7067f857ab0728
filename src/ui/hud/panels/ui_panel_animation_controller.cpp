#include "ui/hud/panels/ui_panel_animation_controller.h"

#include "engine/scene/define_component.h"
#include "framework/effects/tween_utils.h"

DEFINE_COMPONENT(game::UIPanelAnimationController)

namespace game {

void UIPanelAnimationController::OnCreated() {
    animator->SetEnabled(false);
    canvasGroup->SetEnabled(false);
}

void UIPanelAnimationController::Play(engine::ParameterName trigger) {
    canvasGroup->SetEnabled(true);
    _currentActionTween = SetTrigger(*animator, trigger, animationDuration, _currentActionTween);
}

}  // namespace game
