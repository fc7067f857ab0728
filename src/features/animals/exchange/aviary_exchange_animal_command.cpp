#include "features/animals/exchange/aviary_exchange_animal_command.h"

#include "board/entities/entity_lists.h"
#include "board/merging/merge_system_settings.h"
#include "engine/records/define.h"
#include "engine/strings/format.h"
#include "framework/commands/command_context.h"
#include "simulation/entities/entity_ptr.h"
#include "simulation/entities/i_entity_processor.h"
#include "simulation/game_state.h"
#include "simulation/requests/view_destroy_methods.h"

DEFINE_RECORD(game::AviaryExchangeAnimalCommand)

namespace game {

using namespace engine;

Task<> AviaryExchangeAnimalCommandHandler::Process(AviaryExchangeAnimalCommand& command, const CommandContext&) {
    EntityPtr animal = FirstWithId(_state, command.AnimalToExchangeId);
    if (!animal)
        throw std::invalid_argument(Format("There is no {0} on the board to trade.", command.AnimalToExchangeId));
    _entities.Destroy(animal)
        .WithView(DisappearDestroyMethod{.Duration = _settings.collapseTime})
        .WithAnalytics("exchange_animal")
        .Destroy();
    co_return;
}

}  // namespace game
