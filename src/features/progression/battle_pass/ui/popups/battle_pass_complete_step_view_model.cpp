/*
 * Fills the popup for a completed level and, as it closes, sends the energy and the completed step
 * on their flights from the same icon.
 */
#include "features/progression/battle_pass/ui/popups/battle_pass_complete_step_view_model.h"

#include <algorithm>

#include "engine/log/log.h"
#include "engine/scene/define_component.h"
#include "engine/strings/format.h"
#include "ui/flights/ui_animations_manager.h"

DEFINE_RECORD(game::BattlePassCompleteStepViewModel::IconData)
DEFINE_COMPONENT(game::BattlePassCompleteStepViewModel)

namespace game {

using namespace engine;

void BattlePassCompleteStepViewModel::Init(int energyAmount, int levelIndex, int stepsAmount, LiveOpsType visualType) {
    auto icon = std::ranges::find(_icons, visualType, &IconData::VisualType);
    if (icon == _icons.end()) {
        LogError(Format("Not found icon data for visual type {0}", visualType));
        // An unknown type falls back to the first icon. If the list is empty, begin() equals end()
        // and the check below gives an empty string.
        icon = _icons.begin();
    }
    Icon = icon == _icons.end() ? std::string() : icon->Icon;
    Amount = energyAmount;
    // The index counts from 0, so index 2 is shown as step 3.
    StepCount = levelIndex + 1;
    StepsAmount = stepsAmount;
    _visualType = visualType;
}

void BattlePassCompleteStepViewModel::OnBeforeClose() {
    _flights->SendEnergyUI(*_energyIcon, Amount).Forget();
    // Lets go of the withheld energy once its flight has been started, so that the counter can
    // show it.
    PaidBefore = {};
}

void BattlePassCompleteStepViewModel::OnWindowClose() {
    _flights->SendBattlePassCompleteStep(*_energyIcon, _visualType);
}

}  // namespace game
