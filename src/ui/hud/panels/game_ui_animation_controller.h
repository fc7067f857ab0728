/*
 * Keeps the panels of the left and the right side, with a flag for each side that tells whether it
 * is shown. The show and hide methods all end in Switch, which compares the request with the flag.
 * The left side gets there through SwitchLeft, because the quest scroll moves along with it.
 */
#pragma once

#include <vector>

#include "engine/scene/component.h"
#include "ui/hud/i_hud_panels.h"

namespace game {

class UIPanelAnimationController;

// Clears the sides of the screen for a dialogue or a tutorial, and brings their panels back afterwards.
class GameUIAnimationController : public engine::Component, public IHudPanels {
public:
    bool LeftPanelsActive() const { return _leftPanelsActive; }
    bool RightPanelsActive() const { return _rightPanelsActive; }

    void ShowLeftPanels() { SwitchLeft(true); }
    void HideLeftPanels() { SwitchLeft(false); }
    void ShowRightPanels() { Switch(rightButtonControllers, _rightPanelsActive, true); }
    void HideRightPanels() { Switch(rightButtonControllers, _rightPanelsActive, false); }
    void ShowAll() override;
    void HideAll() override;

    RECORD_FROM(engine::Component, GameUIAnimationController, questsScrollController, leftButtonControllers,
                rightButtonControllers)

private:
    using Side = std::vector<engine::Ref<UIPanelAnimationController>>;
    // Takes the flag by reference, as it both reads the old state and stores the new one.
    static void Switch(const Side& side, bool& isActive, bool show);
    void SwitchLeft(bool show);

    engine::Ref<UIPanelAnimationController> questsScrollController;
    Side leftButtonControllers;
    Side rightButtonControllers;
    // Both sides count as shown at first, so a ShowAll before any hiding does nothing.
    bool _leftPanelsActive = true;
    bool _rightPanelsActive = true;
};

}  // namespace game
