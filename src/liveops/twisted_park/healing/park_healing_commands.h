#pragma once

#include <string>

#include "engine/container/injected.h"
#include "engine/log/log.h"
#include "engine/records/describe.h"
#include "engine/tasks/task.h"
#include "framework/commands/i_command_handler.h"
#include "liveops/twisted_park/healing/park_healing_live_ops_service.h"
#include "save/sections/live_ops_data.h"

namespace game {

class GameState;
struct CommandContext;

struct UpdateParkHealingLiveOpsLevelCommand {
    std::string ID;
    int Level = 0;
    void Apply(ParkHealingData& data) const { data.CurrentLevelIndex = Level; }
    RECORD(UpdateParkHealingLiveOpsLevelCommand, ID, Level)
};

struct SetParkHealingLiveOpsProgressCommand {
    std::string ID;
    int NewValue = 0;
    void Apply(ParkHealingData& data) const { data.CurrentProgress = NewValue; }
    RECORD(SetParkHealingLiveOpsProgressCommand, ID, NewValue)
};

// Saves how much progress the window's bar has shown.
struct ShowHealingLiveOpsProgressBarCommand {
    std::string ID;
    int Progress = 0;
    int LevelIndex = 0;
    void Apply(ParkHealingData& data) const {
        data.CurrentProgress = Progress;
        data.CurrentLevelIndex = LevelIndex;
    }
    RECORD(ShowHealingLiveOpsProgressBarCommand, ID, Progress, LevelIndex)
};

struct UpdateParkHasUnclaimedRewardsCommand {
    std::string ID;
    bool HasUnclaimedRewards = false;
    void Apply(ParkHealingData& data) const { data.HasUnclaimedRewards = HasUnclaimedRewards; }
    RECORD(UpdateParkHasUnclaimedRewardsCommand, ID, HasUnclaimedRewards)
};

struct UpdateIsParkRewardsShownCommand {
    std::string ID;
    bool IsRewardsShown = false;
    void Apply(ParkHealingData& data) const { data.IsRewardsShown = IsRewardsShown; }
    RECORD(UpdateIsParkRewardsShownCommand, ID, IsRewardsShown)
};

struct CacheParkHealingClaimedRewardCommand {
    std::string ID;
    int Index = 0;
    void Apply(ParkHealingData& data) const { data.ClaimedRewardsIndices.push_back(Index); }
    RECORD(CacheParkHealingClaimedRewardCommand, ID, Index)
};

// The handler of all commands above, which write into the record of the event with that id.
template <class T, engine::TextLiteral kMissing = "Could not resolve park processor: ">
class ParkHealingCommandHandler final : public ICommandHandler<T> {
public:
    explicit ParkHealingCommandHandler(engine::Lazy<ParkHealingLiveOpsService> events) : _events(events) {}

    engine::Task<> Process(T& command, const CommandContext&) override {
        if (const auto* event = _events->TryGetProcessor(command.ID)) {
            command.Apply(event->Data());
        } else {
            engine::LogError(std::string(kMissing) + command.ID);
        }
        return engine::DoneTask();
    }

private:
    engine::Lazy<ParkHealingLiveOpsService> _events;
};

// Sets whether the tree tells the player of rewards in the running event.
struct UpdateParkTreeAlertActiveCommand {
    bool IsActive = false;
    RECORD(UpdateParkTreeAlertActiveCommand, IsActive)
};

class UpdateParkTreeAlertActiveCommandHandler final : public ICommandHandler<UpdateParkTreeAlertActiveCommand> {
public:
    explicit UpdateParkTreeAlertActiveCommandHandler(engine::Lazy<ParkHealingLiveOpsService> events)
        : _events(events) {}
    engine::Task<> Process(UpdateParkTreeAlertActiveCommand& command, const CommandContext&) override;

private:
    engine::Lazy<ParkHealingLiveOpsService> _events;
};

// Pays the rewards that ended events still owe.
struct CollectLiveOpsRewardsCommand {
    RECORD(CollectLiveOpsRewardsCommand)
};

class CollectLiveOpsRewardsCommandHandler final : public ICommandHandler<CollectLiveOpsRewardsCommand> {
public:
    CollectLiveOpsRewardsCommandHandler(engine::Lazy<ParkHealingLiveOpsService> events, GameState& state)
        : _events(events), _state(state) {}
    engine::Task<> Process(CollectLiveOpsRewardsCommand&, const CommandContext&) override;

private:
    engine::Lazy<ParkHealingLiveOpsService> _events;
    GameState& _state;
};

}  // namespace game
