#pragma once

#include <string>
#include <vector>

#include "engine/container/injected.h"
#include "engine/records/describe.h"
#include "engine/tasks/task.h"
#include "framework/commands/i_command_handler.h"

namespace game {

class ITutorialController;
class LotteryService;
struct CommandContext;

// Draws the segment on which the wheel will stop, and takes it off the wheel, but for the last wheel.
struct CalculateLotteryRewardIndexCommand {
    std::string ID;
    std::vector<int> HardExcludedIndices;  // if not empty, they replace the segments that are off the wheel
    RECORD(CalculateLotteryRewardIndexCommand, ID, HardExcludedIndices)
};

struct IncreaseLotteryWheelLevelCommand {
    RECORD(IncreaseLotteryWheelLevelCommand)
};

struct RegisterLotterySpinCommand {
    RECORD(RegisterLotterySpinCommand)
};

struct StartLotteryTutorialCommand {
    RECORD(StartLotteryTutorialCommand)
};

template <class T>
class LotteryCommandHandler : public ICommandHandler<T> {
public:
    explicit LotteryCommandHandler(engine::Lazy<LotteryService> lotteries) : _lotteries(lotteries) {}

protected:
    engine::Lazy<LotteryService> _lotteries;
};

class CalculateLotteryRewardIndexCommandHandler final
    : public LotteryCommandHandler<CalculateLotteryRewardIndexCommand> {
public:
    using LotteryCommandHandler::LotteryCommandHandler;
    engine::Task<> Process(CalculateLotteryRewardIndexCommand& command, const CommandContext&) override;
};

class IncreaseLotteryWheelLevelCommandHandler final : public LotteryCommandHandler<IncreaseLotteryWheelLevelCommand> {
public:
    using LotteryCommandHandler::LotteryCommandHandler;
    engine::Task<> Process(IncreaseLotteryWheelLevelCommand&, const CommandContext&) override;
};

class HandleLotterySpinCommandHandler final : public LotteryCommandHandler<RegisterLotterySpinCommand> {
public:
    using LotteryCommandHandler::LotteryCommandHandler;
    engine::Task<> Process(RegisterLotterySpinCommand&, const CommandContext&) override;
};

class StartLotteryTutorialCommandHandler final : public ICommandHandler<StartLotteryTutorialCommand> {
public:
    explicit StartLotteryTutorialCommandHandler(engine::Lazy<ITutorialController> tutorials) : _tutorials(tutorials) {}
    engine::Task<> Process(StartLotteryTutorialCommand&, const CommandContext&) override;

private:
    engine::Lazy<ITutorialController> _tutorials;
};

}  // namespace game
