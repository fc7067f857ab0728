#pragma once

#include <vector>

#include "engine/records/describe.h"
#include "framework/commands/i_command_handler.h"

// Each command changes a record in the save's list of live ops.

namespace game {

struct MiniLiveOpsData;

struct UpdateMiniLiveOpsProgressCommand {
    MiniLiveOpsData* Data = nullptr;
    int NewValue = 0;
    void Apply() const;
    RECORD(UpdateMiniLiveOpsProgressCommand, NewValue)
};

struct MiniLiveOpsLevelUpCommand {
    MiniLiveOpsData* Data = nullptr;
    int CountLevels = 0;
    void Apply() const;
    RECORD(MiniLiveOpsLevelUpCommand, CountLevels)
};

struct CollectMiniLiveOpsRewardsCommand {
    MiniLiveOpsData* Data = nullptr;
    std::vector<int> CollectedLevelsRewards;
    void Apply() const;
    RECORD(CollectMiniLiveOpsRewardsCommand, CollectedLevelsRewards)
};

struct CollectMiniLiveOpsFinalRewardsCommand {
    MiniLiveOpsData* Data = nullptr;
    bool FinalRewardIsCollected = false;
    void Apply() const;
    RECORD(CollectMiniLiveOpsFinalRewardsCommand, FinalRewardIsCollected)
};

struct BuyMiniLiveOpsOfferCommand {
    MiniLiveOpsData* Data = nullptr;
    bool OfferIsBought = false;
    void Apply() const;
    RECORD(BuyMiniLiveOpsOfferCommand, OfferIsBought)
};

struct SetMiniLiveOpsInstructionShowedCommand {
    MiniLiveOpsData* Data = nullptr;
    bool InstructionShowed = false;
    void Apply() const;
    RECORD(SetMiniLiveOpsInstructionShowedCommand, InstructionShowed)
};

// Clears the mini event's own data, and keeps what all live ops have.
struct ClearMiniLiveOpsDataCommand {
    MiniLiveOpsData* Data = nullptr;
    void Apply() const;
    RECORD(ClearMiniLiveOpsDataCommand)
};

// No command needs a service: each applies itself.
template <class T>
class MiniLiveOpsCommandHandler final : public ICommandHandler<T> {
public:
    engine::Task<> Process(T& command, const CommandContext&) override {
        command.Apply();
        return engine::DoneTask();
    }
};

}  // namespace game
