#pragma once

#include "engine/records/describe.h"
#include "framework/commands/i_command_handler.h"

namespace game {

class RewardProcessor;
class TwistedParkDailyRewardsDataProvider;
struct TwistedParkDailyRewardsConfig;

// Draws the next gift of one area.
struct CalculateTwistedDailyRewardCommand {
    const TwistedParkDailyRewardsConfig* Config = nullptr;
    RECORD(CalculateTwistedDailyRewardCommand)
};

// Removes the gifts of all areas below MaxAreaIndex.
struct CleanTwistedDailyRewardCommand {
    int MaxAreaIndex = 0;
    RECORD(CleanTwistedDailyRewardCommand, MaxAreaIndex)
};

struct TwistedDailyRewardResetCommand {
    RECORD(TwistedDailyRewardResetCommand)
};

struct TwistedDailyRewardTakeCommand {
    RECORD(TwistedDailyRewardTakeCommand)
};

class CalculateTwistedDailyRewardCommandHandler final : public ICommandHandler<CalculateTwistedDailyRewardCommand> {
public:
    CalculateTwistedDailyRewardCommandHandler(TwistedParkDailyRewardsDataProvider& daily, RewardProcessor& rewards)
        : _daily(daily), _rewards(rewards) {}
    engine::Task<> Process(CalculateTwistedDailyRewardCommand& command, const CommandContext&) override;

private:
    TwistedParkDailyRewardsDataProvider& _daily;
    RewardProcessor& _rewards;
};

class CleanTwistedDailyRewardCommandHandler final : public ICommandHandler<CleanTwistedDailyRewardCommand> {
public:
    explicit CleanTwistedDailyRewardCommandHandler(TwistedParkDailyRewardsDataProvider& daily) : _daily(daily) {}
    engine::Task<> Process(CleanTwistedDailyRewardCommand& command, const CommandContext&) override;

private:
    TwistedParkDailyRewardsDataProvider& _daily;
};

class TwistedDailyRewardResetCommandHandler final : public ICommandHandler<TwistedDailyRewardResetCommand> {
public:
    explicit TwistedDailyRewardResetCommandHandler(TwistedParkDailyRewardsDataProvider& daily) : _daily(daily) {}
    engine::Task<> Process(TwistedDailyRewardResetCommand&, const CommandContext&) override;

private:
    TwistedParkDailyRewardsDataProvider& _daily;
};

class TwistedDailyRewardTakeCommandHandler final : public ICommandHandler<TwistedDailyRewardTakeCommand> {
public:
    explicit TwistedDailyRewardTakeCommandHandler(TwistedParkDailyRewardsDataProvider& daily) : _daily(daily) {}
    engine::Task<> Process(TwistedDailyRewardTakeCommand&, const CommandContext&) override;

private:
    TwistedParkDailyRewardsDataProvider& _daily;
};

}  // namespace game
