#pragma once

#include <string>

#include "engine/records/describe.h"
#include "engine/tasks/task.h"
#include "engine/time/date_time.h"
#include "framework/commands/i_command_handler.h"
#include "simulation/entities/entity_ptr.h"

// The way of goods from the queue to the shelf. The handlers check nothing: ManufacturingService has done so.
namespace game {

class AnalyticsService;
class GameState;
class ITimeService;
class IWallet;
class ManufacturingHelperService;

// Refused beyond one slot for each rank.
struct AddManufacturingSlotCommand {
    EntityPtr House;
    RECORD(AddManufacturingSlotCommand, House)
};

class AddManufacturingSlotCommandHandler final : public ICommandHandler<AddManufacturingSlotCommand> {
public:
    explicit AddManufacturingSlotCommandHandler(GameState& state) : _state(state) {}

    engine::Task<> Process(AddManufacturingSlotCommand& command, const CommandContext&) override;

private:
    GameState& _state;
};

// Takes the ingredients.
struct ManufacturingAddToQueueCommand {
    EntityPtr House;
    std::string GoodsId;
    RECORD(ManufacturingAddToQueueCommand, House, GoodsId)
};

class ManufacturingAddToQueueCommandHandler final : public ICommandHandler<ManufacturingAddToQueueCommand> {
public:
    ManufacturingAddToQueueCommandHandler(GameState& state, IWallet& wallet, ManufacturingHelperService& catalogue)
        : _state(state), _wallet(wallet), _catalogue(catalogue) {}

    engine::Task<> Process(ManufacturingAddToQueueCommand& command, const CommandContext&) override;

private:
    GameState& _state;
    IWallet& _wallet;
    ManufacturingHelperService& _catalogue;
};

struct ManufacturingStartProducingCommand {
    EntityPtr House;
    engine::DateTime PreviousManufacturingEndTime;  // empty: production starts now
    RECORD(ManufacturingStartProducingCommand, House, PreviousManufacturingEndTime)
};

class ManufacturingStartProducingCommandHandler final : public ICommandHandler<ManufacturingStartProducingCommand> {
public:
    ManufacturingStartProducingCommandHandler(GameState& state, ITimeService& time) : _state(state), _time(time) {}

    engine::Task<> Process(ManufacturingStartProducingCommand& command, const CommandContext&) override;

private:
    GameState& _state;
    ITimeService& _time;
};

// The house earns the progress that the goods give.
struct ManufacturingCompleteProducingCommand {
    EntityPtr House;
    RECORD(ManufacturingCompleteProducingCommand, House)
};

class ManufacturingCompleteProducingCommandHandler final
    : public ICommandHandler<ManufacturingCompleteProducingCommand> {
public:
    ManufacturingCompleteProducingCommandHandler(GameState& state, ManufacturingHelperService& catalogue)
        : _state(state), _catalogue(catalogue) {}

    engine::Task<> Process(ManufacturingCompleteProducingCommand& command, const CommandContext&) override;

private:
    GameState& _state;
    ManufacturingHelperService& _catalogue;
};

// Takes the gems, and makes the goods in progress due now.
struct ManufacturingSkipProducingTimeCommand {
    EntityPtr House;
    int SkipPrice = 0;
    RECORD(ManufacturingSkipProducingTimeCommand, House, SkipPrice)
};

class ManufacturingSkipProducingTimeCommandHandler final
    : public ICommandHandler<ManufacturingSkipProducingTimeCommand> {
public:
    ManufacturingSkipProducingTimeCommandHandler(GameState& state, IWallet& wallet, ITimeService& time,
                                                 ManufacturingHelperService& catalogue, AnalyticsService& analytics)
        : _state(state), _wallet(wallet), _time(time), _catalogue(catalogue), _analytics(analytics) {}

    engine::Task<> Process(ManufacturingSkipProducingTimeCommand& command, const CommandContext&) override;

private:
    GameState& _state;
    IWallet& _wallet;
    ITimeService& _time;
    ManufacturingHelperService& _catalogue;
    AnalyticsService& _analytics;
};

}  // namespace game
