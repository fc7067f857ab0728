/*
 * Shows and hides the HUD by sides and passes a request on only if it changes the side's state, so
 * that a repeated one doesn't restart the animations.
 */
#include "ui/hud/panels/game_ui_animation_controller.h"

#include "engine/scene/define_component.h"
#include "ui/hud/panels/ui_panel_animation_controller.h"

DEFINE_COMPONENT(game::GameUIAnimationController)

namespace game {

void GameUIAnimationController::ShowAll() {
    ShowLeftPanels();
    ShowRightPanels();
}

void GameUIAnimationController::HideAll() {
    HideLeftPanels();
    HideRightPanels();
}

void GameUIAnimationController::SwitchLeft(bool show) {
    // Must come before Switch, which overwrites _leftPanelsActive; afterwards the comparison would
    // never find a change.
    if (_leftPanelsActive != show) show ? questsScrollController->Show() : questsScrollController->Hide();
    Switch(leftButtonControllers, _leftPanelsActive, show);
}

void GameUIAnimationController::Switch(const Side& side, bool& isActive, bool show) {
    if (std::exchange(isActive, show) == show) return;
    for (const auto& panel : side) show ? panel->Show() : panel->Hide();
}

}  // namespace game
