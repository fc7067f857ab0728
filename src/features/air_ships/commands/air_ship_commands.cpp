#include "features/air_ships/commands/air_ship_commands.h"

#include <stdexcept>

#include "engine/records/define.h"
#include "features/air_ships/air_ship_service.h"
#include "framework/events/catalogue/harbor_events.h"
#include "framework/events/i_event_provider.h"

DEFINE_RECORD(game::OpenAirShipCommand)
DEFINE_RECORD(game::FinishAirShipCommand)
DEFINE_RECORD(game::UseAirShipCommand)

namespace game {

using namespace engine;

namespace {

void SetOut(ConcreteAirShipData& airShip, int seconds) {
    airShip.State = ShipState::InProgress;
    airShip.IsActive = true;
    airShip.TotalTime = airShip.TimeLeft = static_cast<float>(seconds);
}

}  // namespace

Task<> OpenAirShipCommandHandler::Process(OpenAirShipCommand& command, const CommandContext&) {
    auto airShip = std::make_shared<ConcreteAirShipData>();
    airShip->Id = command.Id;
    airShip->AreaId = command.AreaId;
    airShip->LevelId = command.LevelId;
    SetOut(*airShip, command.Cooldown);
    _saved.Data->AirShips.push_back(std::move(airShip));
    _events.Trigger<AirShipOpenedEvent>(command.AreaId);
    co_return;
}

Task<> FinishAirShipCommandHandler::Process(FinishAirShipCommand& command, const CommandContext&) {
    const AirShipPtr airShip = _airShips.FindAirShip(command.AreaId);
    if (!airShip) throw std::out_of_range("The loaded map has no airship for the area " + command.AreaId);
    airShip->TimeLeft = 0;
    airShip->IsActive = false;
    airShip->IsFinished = true;
    airShip->State = ShipState::Rewards;
    co_return;
}

Task<> UseAirShipCommandHandler::Process(UseAirShipCommand& command, const CommandContext&) {
    SetOut(*command.AirShip, command.Cooldown);
    co_return;
}

}  // namespace game
