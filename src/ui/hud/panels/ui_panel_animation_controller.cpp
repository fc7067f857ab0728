/*
 * Plays one animation of a panel by switching its animator on, setting the trigger and switching
 * the animator off after animationDuration.
 */
#include "ui/hud/panels/ui_panel_animation_controller.h"

#include "engine/motion/sequence.h"
#include "engine/scene/define_component.h"

DEFINE_COMPONENT(game::UIPanelAnimationController)

namespace game {

void UIPanelAnimationController::OnCreated() {
    animator->SetEnabled(false);
    canvasGroup->SetEnabled(false);
}

void UIPanelAnimationController::Play(engine::ParameterName trigger) {
    OnRequest();
    animator->SetTrigger(trigger);
    QueueAnimationDisable();
}

void UIPanelAnimationController::OnRequest() {
    // A switch-off left from the previous animation would cut the new one short: with a duration
    // of 1, a Hide that comes 0.6 seconds after Show would lose its animator after 0.4.
    _currentActionTween.Kill();
    canvasGroup->SetEnabled(true);
    animator->SetEnabled(true);
}

void UIPanelAnimationController::QueueAnimationDisable() {
    _currentActionTween = engine::After(animationDuration, [this] { animator->SetEnabled(false); }).BoundTo(*this);
}

}  // namespace game
