#pragma once

#include <string_view>

#include "features/floating/create_resource_from_floating_gift_command.h"
#include "framework/commands/i_command_handler.h"

namespace game {

class FloatingDataProvider;
class GameState;
class IEntityProcessor;
class IEventProvider;
class ITimeService;
class MapLevelDataProvider;
struct FloatingGiftsConfig;
struct FloatingMapData;

// Null for a map that was never loaded.
FloatingMapData* FindFloatingData(FloatingDataProvider& saved, std::string_view mapId);
// An index beyond the config's pauses is logged, and the last pause is taken.
int CheckedIntervalIndex(int index, const FloatingGiftsConfig& config);

// The pauses between waves start over with the shortest.
struct ResetFloatingIntervalsCommand {
    RECORD(ResetFloatingIntervalsCommand)
};

class ResetFloatingIntervalsCommandHandler final : public ICommandHandler<ResetFloatingIntervalsCommand> {
public:
    ResetFloatingIntervalsCommandHandler(FloatingDataProvider& saved, MapLevelDataProvider& mapLevel,
                                         ITimeService& time)
        : _saved(saved), _mapLevel(mapLevel), _time(time) {}

    engine::Task<> Process(ResetFloatingIntervalsCommand&, const CommandContext&) override;

private:
    FloatingDataProvider& _saved;
    MapLevelDataProvider& _mapLevel;
    ITimeService& _time;
};

// On to the next longer pause, if there is one.
struct CalculateFloatingIntervalCommand {
    const FloatingGiftsConfig* Config = nullptr;
    RECORD(CalculateFloatingIntervalCommand)
};

class CalculateFloatingIntervalCommandHandler final : public ICommandHandler<CalculateFloatingIntervalCommand> {
public:
    CalculateFloatingIntervalCommandHandler(FloatingDataProvider& saved, MapLevelDataProvider& mapLevel)
        : _saved(saved), _mapLevel(mapLevel) {}

    engine::Task<> Process(CalculateFloatingIntervalCommand& command, const CommandContext&) override;

private:
    FloatingDataProvider& _saved;
    MapLevelDataProvider& _mapLevel;
};

class CreateResourceFromFloatingGiftCommandHandler final
    : public ICommandHandler<CreateResourceFromFloatingGiftCommand> {
public:
    CreateResourceFromFloatingGiftCommandHandler(GameState& state, IEntityProcessor& entities, IEventProvider& events)
        : _state(state), _entities(entities), _events(events) {}

    engine::Task<> Process(CreateResourceFromFloatingGiftCommand& command, const CommandContext&) override;

private:
    GameState& _state;
    IEntityProcessor& _entities;
    IEventProvider& _events;
};

}  // namespace game
