#include "liveops/events/sand/commands/lottery_commands.h"

#include "engine/log/log.h"
#include "engine/records/define.h"
#include "framework/commands/command_context.h"
#include "framework/utils/random_choice.h"
#include "liveops/events/sand/lottery_service.h"
#include "tutorial/i_tutorial_controller.h"

DEFINE_RECORD(game::CalculateLotteryRewardIndexCommand)
DEFINE_RECORD(game::IncreaseLotteryWheelLevelCommand)
DEFINE_RECORD(game::RegisterLotterySpinCommand)
DEFINE_RECORD(game::StartLotteryTutorialCommand)

namespace game {

using namespace engine;

Task<> CalculateLotteryRewardIndexCommandHandler::Process(CalculateLotteryRewardIndexCommand& command,
                                                          const CommandContext&) {
    const LotteryProcessor* lottery = _lotteries->TryGetProcessor(command.ID);
    if (!lottery) {
        LogError("Not found lottery processor with id " + command.ID);
        return DoneTask();
    }
    LotteryData& data = lottery->Data();
    const std::vector<int>& excluded =
        command.HardExcludedIndices.empty() ? data.RemovedElementsIndices : command.HardExcludedIndices;
    const LotteryWheels::Segments& segments = lottery->GetCurrentLotteryRewards();
    data.CurrentRewardIndex = RandomElementByWeight(segments, &LotteryRewardsConfig::Weight, excluded);
    if (!lottery->IsOnLastWheel()) data.RemovedElementsIndices.push_back(data.CurrentRewardIndex);
    return DoneTask();
}

Task<> IncreaseLotteryWheelLevelCommandHandler::Process(IncreaseLotteryWheelLevelCommand&, const CommandContext&) {
    if (const LotteryProcessor* lottery = _lotteries->GetActiveProcessor()) {
        ++lottery->Data().WheelLevel;
        lottery->Data().RemovedElementsIndices.clear();
    } else {
        LogError("Not found active lottery processor");
    }
    return DoneTask();
}

Task<> HandleLotterySpinCommandHandler::Process(RegisterLotterySpinCommand&, const CommandContext&) {
    if (const LotteryProcessor* lottery = _lotteries->GetActiveProcessor()) {
        ++lottery->Data().TotalSpinCounter;
    } else {
        LogError("Can't get LotteryProcessor");
    }
    return DoneTask();
}

Task<> StartLotteryTutorialCommandHandler::Process(StartLotteryTutorialCommand&, const CommandContext&) {
    _tutorials->ResetTutorial("TLS");
    _tutorials->ResetTutorial("TLS2");
    _tutorials->StartTutorial("TLS");
    return DoneTask();
}

}  // namespace game
