#include "liveops/events/mini/mini_live_ops_progress_calculator.h"

#include <algorithm>

#include "engine/log/log.h"
#include "engine/strings/format.h"
#include "framework/commands/i_commands_processor.h"
#include "liveops/events/mini/commands/mini_live_ops_commands.h"
#include "liveops/events/mini/mini_live_ops_runtime_data.h"
#include "map/levels/map_level_service.h"

namespace game {

using namespace engine;

int MiniLiveOpsProgressCalculator::AddProgress(int points) {
    MiniLiveOpsRuntimeData& run = *_runtime;
    if (points == 0 || std::ranges::count(run.Config.IslandIds, _mapLevels.GetLevelType()) == 0) return 0;
    if (!run.NextLevel()) return 0;
    if (run.Data.OfferIsBought) points *= 2;

    int total = run.Data.CurrentProgress + points;
    int number = run.CurrentLevelNumber();
    for (; number < std::ssize(run.Levels) && total >= run.Levels[number].ScoresToReachLevel; ++number) {
        total -= run.Levels[number].ScoresToReachLevel;
        run.Levels[number].SetRewardStatus(MiniLiveOpsRewardStatusType::Reached);
    }
    if (number == std::ssize(run.Levels)) run.SetFinalRewardStatus(MiniLiveOpsRewardStatusType::Reached);

    int levelsClimbed = number - run.CurrentLevelNumber();
    _commands.Execute(UpdateMiniLiveOpsProgressCommand{&run.Data, total}).Forget();
    if (levelsClimbed > 0) _commands.Execute(MiniLiveOpsLevelUpCommand{&run.Data, levelsClimbed}).Forget();
    LogInfo(Format("[MiniLiveOps] Added progress: added points: {0}. AmountProgress: {1}", points,
                   run.Data.CurrentProgress));
    OnProgressUpdated(points);
    if (levelsClimbed > 0) OnLevelUpdated();
    return points;
}

void MiniLiveOpsProgressCalculator::RemoveProgress(int points) {
    if (!_runtime->NextLevel()) return;
    MiniLiveOpsData& data = _runtime->Data;
    _commands.Execute(UpdateMiniLiveOpsProgressCommand{&data, data.CurrentProgress - points}).Forget();
    OnProgressUpdated(-points);
}

}  // namespace game
