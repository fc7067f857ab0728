#pragma once

#include <memory>
#include <utility>

#include "board/entities/instant_complete_command.h"
#include "engine/tasks/task.h"
#include "framework/commands/i_commands_processor.h"
#include "simulation/components/component_interfaces.h"

namespace game {

// Ends the countdown of a ship or an airship for this many gems. Ships are records in the save, not entities, so the
// command gets a temporary countdown, and its result is copied to the record.
template <class Ship>
engine::Task<> CompleteVoyage(ICommandsProcessor& commands, std::shared_ptr<Ship> ship, int price,
                              CurrencyEventData analyticsData) {
    IUpdatableEntity voyage;
    InstantCompleteCommand complete{
        .UpdatableEntity = &voyage, .AnalyticsData = std::move(analyticsData), .CurrencyAmount = {price}};
    co_await commands.Execute(std::move(complete));
    ship->TimeLeft = 0;
}

}  // namespace game
