#pragma once

#include <string>

#include "features/air_ships/air_ships.h"
#include "framework/commands/i_command_handler.h"

namespace game {

class AirShipDataProvider;
class AirShipService;
class IEventProvider;

// An area has got its airship, which sets out at once.
struct OpenAirShipCommand {
    std::string Id;
    std::string AreaId;
    std::string LevelId;
    int Cooldown = 0;  // seconds
    RECORD(OpenAirShipCommand, Id, AreaId, LevelId, Cooldown)
};

// An airship of the loaded map is back, with its rewards.
struct FinishAirShipCommand {
    std::string AreaId;
    RECORD(FinishAirShipCommand, AreaId)
};

// Off on the next trip.
struct UseAirShipCommand {
    AirShipPtr AirShip;
    int Cooldown = 0;  // seconds
    RECORD(UseAirShipCommand, AirShip, Cooldown)
};

class OpenAirShipCommandHandler final : public ICommandHandler<OpenAirShipCommand> {
public:
    OpenAirShipCommandHandler(AirShipDataProvider& saved, IEventProvider& events) : _saved(saved), _events(events) {}
    engine::Task<> Process(OpenAirShipCommand& command, const CommandContext&) override;

private:
    AirShipDataProvider& _saved;
    IEventProvider& _events;
};

class FinishAirShipCommandHandler final : public ICommandHandler<FinishAirShipCommand> {
public:
    explicit FinishAirShipCommandHandler(const AirShipService& airShips) : _airShips(airShips) {}
    engine::Task<> Process(FinishAirShipCommand& command, const CommandContext&) override;

private:
    const AirShipService& _airShips;
};

class UseAirShipCommandHandler final : public ICommandHandler<UseAirShipCommand> {
public:
    engine::Task<> Process(UseAirShipCommand& command, const CommandContext&) override;
};

}  // namespace game
