/*
 * Works out whether the energy button is available and publishes the answer. Any one of four
 * conditions is enough, and each change of state goes through UpdateState, which weighs them all
 * again.
 */
#include "ui/hud/energy/energy_panel_state_controller.h"

#include "economy/energy_shop/i_energy_shop_service.h"
#include "engine/log/log.h"
#include "engine/scene/define_component.h"
#include "save/sections/tutorial_data.h"
#include "tutorial/running/tutorial_provider_service.h"

DEFINE_COMPONENT(game::EnergyPanelStateController)

namespace game {

void EnergyPanelStateController::Construct(IEnergyShopService& shop, TutorialProviderService& tutorial,
                                           TutorialDataProvider& tutorialData) {
    _shop = &shop;
    _tutorial = &tutorial;
    _tutorialData = &tutorialData;
}

void EnergyPanelStateController::UpdateState() {
    const IEnergyShopProcessor* processor = _shop->GetActualProcessor();
    // IsAvailable keeps its last value here. An Unlock is still remembered in _unlocked and counts
    // at the next update.
    if (!processor) return engine::LogError("There is no bonus energy processor");
    std::optional<EnergyLotteryState> lottery = processor->Lottery();
    // A processor without a lottery counts as open, so only a lottery that exists and is locked
    // can hold the button back.
    bool isLotteryOpen = !lottery || !lottery->IsLocked;
    IsAvailable.SetAndNotify(!lockOnStart || IsTutorialDone() || isLotteryOpen || _unlocked);
}

void EnergyPanelStateController::Unlock() {
    _unlocked = true;
    UpdateState();
}

void EnergyPanelStateController::SetHelpPanelState(bool isActive) {
    HelpPanelActive.SetAndNotify(isActive);
    UpdateState();
}

bool EnergyPanelStateController::IsTutorialDone() const {
    if (!_tutorial->IsCoreTutorialEnabled()) return true;
    // Data that is absent counts as a tutorial not yet finished.
    return _tutorialData->Data &&
           std::ranges::count(_tutorialData->Data->FinishedTutorials, requiredFinishedTutorial) > 0;
}

}  // namespace game
