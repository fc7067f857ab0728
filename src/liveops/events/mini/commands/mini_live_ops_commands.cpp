#include "liveops/events/mini/commands/mini_live_ops_commands.h"

#include "engine/records/define.h"
#include "save/sections/live_ops_data.h"

DEFINE_RECORD(game::UpdateMiniLiveOpsProgressCommand)
DEFINE_RECORD(game::MiniLiveOpsLevelUpCommand)
DEFINE_RECORD(game::CollectMiniLiveOpsRewardsCommand)
DEFINE_RECORD(game::CollectMiniLiveOpsFinalRewardsCommand)
DEFINE_RECORD(game::BuyMiniLiveOpsOfferCommand)
DEFINE_RECORD(game::SetMiniLiveOpsInstructionShowedCommand)
DEFINE_RECORD(game::ClearMiniLiveOpsDataCommand)

namespace game {

using namespace engine;

void UpdateMiniLiveOpsProgressCommand::Apply() const { Data->CurrentProgress = NewValue; }

void MiniLiveOpsLevelUpCommand::Apply() const { Data->CurrentLevelIndex += CountLevels; }

void CollectMiniLiveOpsRewardsCommand::Apply() const {
    Data->CollectedLevelsRewards.insert(CollectedLevelsRewards.begin(), CollectedLevelsRewards.end());
}

void CollectMiniLiveOpsFinalRewardsCommand::Apply() const { Data->FinalRewardIsCollected = FinalRewardIsCollected; }

void BuyMiniLiveOpsOfferCommand::Apply() const { Data->OfferIsBought = OfferIsBought; }

void SetMiniLiveOpsInstructionShowedCommand::Apply() const { Data->InstructionShowed = InstructionShowed; }

void ClearMiniLiveOpsDataCommand::Apply() const {
    Data->CurrentProgress = 0;
    Data->CurrentLevelIndex = -1;
    Data->OfferIsBought = Data->InstructionShowed = Data->FinalRewardIsCollected = false;
    Data->CollectedLevelsRewards.clear();
}

}  // namespace game
