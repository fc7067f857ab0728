#pragma once

#include "framework/commands/i_command_handler.h"

namespace game {

class GameState;
class IConfigManager;
class IEventProvider;
class ITwistedAreaService;
class TwistedParkDataProvider;

// Notes that an area of the twisted park is healed, for good.
struct HealLevelAreaCommand {
    int AreaIndex = 0;
    RECORD(HealLevelAreaCommand, AreaIndex)
};

class HealLevelAreaCommandHandler final : public ICommandHandler<HealLevelAreaCommand> {
public:
    HealLevelAreaCommandHandler(GameState& state, IConfigManager& configs, TwistedParkDataProvider& park,
                                ITwistedAreaService& areas, IEventProvider& events)
        : _state(state), _configs(configs), _park(park), _areas(areas), _events(events) {}
    engine::Task<> Process(HealLevelAreaCommand& command, const CommandContext&) override;

private:
    const GameState& _state;
    const IConfigManager& _configs;
    TwistedParkDataProvider& _park;
    ITwistedAreaService& _areas;
    IEventProvider& _events;
};

struct TwistedAreasData;
// Whether every twisted area in the configs is healed.
bool IsWholeParkHealed(const IConfigManager& configs, const TwistedAreasData& areas);

}  // namespace game
