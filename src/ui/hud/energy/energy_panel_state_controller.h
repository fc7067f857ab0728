/*
 * Holds the availability of the energy button and the state of its help panel for the bindings.
 * Both Init and OnStarted compute the availability afresh, so Construct must have supplied the
 * services before either runs.
 */
#pragma once

#include "ui/hud/game_ui_initializer.h"
#include "ui/view_models/view_model_behaviour.h"

namespace game {

class IEnergyShopService;
class TutorialProviderService;
class TutorialDataProvider;

// Whether the button of the energy panel is unlocked.
class EnergyPanelStateController : public ViewModelBehaviour, public IGameUIInitializable {
public:
    engine::Property<bool> IsAvailable{this};
    engine::Property<bool> HelpPanelActive{this};

    void Construct(IEnergyShopService& shop, TutorialProviderService& tutorial, TutorialDataProvider& tutorialData);
    void Init() override { UpdateState(); }
    void UpdateState();
    // Called by the tutorial.
    void Unlock();
    // Also works out the availability again.
    void SetHelpPanelState(bool isActive);

    BOUND(IsAvailable, HelpPanelActive)
    RECORD_FROM(ViewModelBehaviour, EnergyPanelStateController, lockOnStart, requiredFinishedTutorial)

private:
    void OnStarted() override { UpdateState(); }
    bool IsTutorialDone() const;

    // If false, neither the tutorial nor the lottery can lock the button.
    bool lockOnStart = false;
    std::string requiredFinishedTutorial;

    IEnergyShopService* _shop = nullptr;
    TutorialProviderService* _tutorial = nullptr;
    TutorialDataProvider* _tutorialData = nullptr;
    // Set by Unlock and not cleared again by UpdateState, so later updates keep the button
    // available.
    bool _unlocked = false;
};

}  // namespace game
