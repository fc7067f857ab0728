#include <algorithm>

#include "economy/commands/currency_commands.h"
#include "economy/energy/i_energy_service.h"
#include "features/progression/battle_pass/battle_pass_processor.h"
#include "features/progression/battle_pass/commands/battle_pass_commands.h"
#include "framework/commands/i_commands_processor.h"
#include "framework/events/catalogue/quest_events.h"
#include "framework/events/i_event_provider.h"
#include "map/travel/map_indication_service.h"
#include "services/analytics/analytics_service.h"
#include "ui/hud/i_ui_animations_manager.h"

namespace game {

using namespace engine;

int BattlePassProcessor::AddProgress(int points, const EntityPtr& source, std::string_view sourceName) {
    if (points <= 0 || FinalLevelReached() || !IsCurrentMapValid()) return 0;
    int levelBefore = _runtime.CurrentLevel();
    int value = Data().CurrentProgress + points;
    while (value >= _runtime.NextLevelPoints) {
        UnlockNextLevel();
        if (FinalLevelReached()) {
            value = _runtime.NextLevelPoints;
            break;
        }
        value -= std::exchange(_runtime.NextLevelPoints, _runtime.Levels[_runtime.NextLevelIndex].ScoresToReach);
    }
    if (_runtime.CurrentLevel() > levelBefore) ReportPoints("level_up", sourceName, points);

    _game.Commands.Execute(SetBattlePassProgressCommand{Id(), value}).Forget();
    _game.Flights->SendLiveOpsPointsToUI(source, points, LiveOpsType::BattlePass, Config().VisualType).Forget();
    ProgressUpdated();
    ReportPoints("points_changed", sourceName, points);
    return points;
}

void BattlePassProcessor::RemoveProgress(int points) {
    if (!HasRuntimeData() || FinalLevelReached() || !IsCurrentMapValid()) return;
    _game.Commands.Execute(SetBattlePassProgressCommand{Id(), Data().CurrentProgress - points}).Forget();
    ProgressUpdated();
    ReportPoints("points_changed", "merge_canceled", points);
}

void BattlePassProcessor::UnlockNextLevel() {
    BattlePassLevel& level = _runtime.Levels[_runtime.NextLevelIndex++];
    level.UpdateFreeRewardStatus(BattlePassRewardStatus::Collect);
    level.UpdatePaidRewardStatus(BattlePassRewardStatus::Collect);
    _game.Commands.Execute(SetBattlePassLevelCommand{Id(), level.Level}).Forget();
    UpdateLevelStatus(level);
    if (!_runtime.GiveOutEnergy) return;

    CurrencyEventData reason{true, Config().Levels[level.Level], "battle_pass_bonus_energy",
                             "battle_pass_bonus_energy_popup"};
    AddCurrencyCommand addEnergy{level.AdditionalEnergy, _game.Energy.EnergyId(), reason};
    BattlePassStepCompletedEventData step{level.AdditionalEnergy, level.Level, static_cast<int>(_runtime.Levels.size()),
                                          Id()};
    _game.Events.Trigger<BattlePassStepCompletedEvent>(step);
    _game.Commands.Execute(std::move(addEnergy)).Forget();
}

void BattlePassProcessor::UpdateLevelStatus(BattlePassLevel& level) {
    using enum BattlePassRewardStatus;
    BattlePassRewardStatus free = level.FreeReward->Status, paid = level.PaidReward->Status;
    if (free == Collect || paid == Collect) {
        level.LevelStatus = BattlePassLevelStatus::Collect;
    } else if (free == Done && paid == Done) {
        level.LevelStatus = BattlePassLevelStatus::Done;
    }
    LevelStatusUpdated(level.Level);
    _game.Indications->UpdateIndications();
}

void BattlePassProcessor::ReportPoints(std::string_view result, std::string_view source, int change) const {
    _game.Analytics.SendBattlePassEvent(Id(), result, GetRemainingTime(), source, change, _runtime.CurrentLevel() + 1,
                                        Data().CurrentLaunchTime);
}

}  // namespace game
