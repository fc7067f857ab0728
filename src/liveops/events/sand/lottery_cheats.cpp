#include "liveops/events/sand/lottery_cheats.h"

#include <algorithm>
#include <map>

#include "engine/log/log.h"
#include "engine/strings/format.h"
#include "framework/commands/i_commands_processor.h"
#include "liveops/events/sand/commands/lottery_commands.h"
#include "liveops/events/sand/lottery_service.h"
#include "save/wallet/i_wallet.h"

namespace game {

using namespace engine;

void LotteryCheats::Describe(CheatPage<LotteryCheats>& page) {
    page.Operation("Add 1 ticket", [](LotteryCheats& cheats) { cheats.GiveTickets(1); });
    page.Operation("Add 2 ticket", [](LotteryCheats& cheats) { cheats.GiveTickets(2); });
    page.Operation("Add 5 ticket", [](LotteryCheats& cheats) { cheats.GiveTickets(5); });
    page.Operation("Add 10 ticket", [](LotteryCheats& cheats) { cheats.GiveTickets(10); });
    page.Operation("Add 10 experience", [](LotteryCheats& cheats) { cheats.GiveExperience(10); });
    page.Operation("Add 100 experience", [](LotteryCheats& cheats) { cheats.GiveExperience(100); });
    page.Operation("Add 1000 experience", [](LotteryCheats& cheats) { cheats.GiveExperience(1000); });
    page.Operation("Add experience", &LotteryCheats::GiveExperience, {{"amount"}});
    page.Operation("GetSpinRewards", &LotteryCheats::GetTotalRewardInfo, {{"spinsAmount"}});
}

void LotteryCheats::GiveTickets(int amount) { Service<IWallet>().AddCurrency(Constants::kLotteryTickets, amount); }

void LotteryCheats::GiveExperience(int amount) {
    for (LotteryProcessor* lottery : Service<LotteryService>().PlayableProcessors()) lottery->AddProgress(amount);
}

void LotteryCheats::GetTotalRewardInfo(int spinsAmount) {
    const auto& records = Service<LiveOpsDataProvider>().Data->LiveOpsesData;
    auto isLottery = [](const auto& record) { return dynamic_cast<const LotteryData*>(record.get()) != nullptr; };
    auto record = std::ranges::find_if(records, isLottery);
    if (record == records.end()) return LogError("Lottery data not found");
    const LotteryProcessor* lottery = Service<LotteryService>().TryGetProcessor((*record)->ID);
    if (!lottery) return LogError("Lottery processor for data with id " + (*record)->ID + " not found");

    const LotteryWheels::Segments& segments = lottery->GetCurrentLotteryRewards();
    const std::vector<int> removed = lottery->Data().RemovedElementsIndices;
    std::map<int, int> draws;
    for (int spin = 0; spin < spinsAmount; ++spin) {
        CalculateLotteryRewardIndexCommand draw{lottery->Id(), {}};
        Service<ICommandsProcessor>().ExecuteWithoutSave(std::move(draw)).Forget();
        // Puts back the segment that was drawn, so that each draw is made under the same conditions.
        lottery->Data().RemovedElementsIndices = removed;
        const int index = lottery->Data().CurrentRewardIndex;
        if (index >= 0 && index < std::ssize(segments)) ++draws[index];
    }

    std::string report = Format("Lottery Reward Info for {0} spins:\n", spinsAmount);
    for (auto [index, count] : draws) {
        const LotteryRewardsConfig& reward = *segments[index];
        report += Format("Index: {0}, Reward: {1}", index, reward.RewardItem);
        report += Format(", {0}, Count: {1}, Chance: {2}%\n", reward.RewardAmount, count,
                         static_cast<float>(count) * 100 / static_cast<float>(spinsAmount));
    }
    Note(report);
}

}  // namespace game
