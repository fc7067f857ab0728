#include "features/buildings/characters/commands/assign_product_to_character_command.h"

#include <stdexcept>

#include "engine/records/define.h"
#include "engine/strings/format.h"
#include "framework/commands/command_context.h"
#include "save/config/entities/character_configs.h"
#include "save/config/i_config_manager.h"
#include "simulation/components/building_components.h"
#include "simulation/components/component_interfaces.h"
#include "simulation/entities/game_entity.h"

DEFINE_RECORD(game::AssignProductToCharacterCommand)

namespace game {

using namespace engine;

Task<> AssignProductToCharacterCommandHandler::Process(AssignProductToCharacterCommand& command,
                                                       const CommandContext&) {
    const auto* product = _configs.Get<ProductConfig>(command.ProductID);
    if (!product) throw std::invalid_argument(Format("\"{0}\" is no product.", command.ProductID));

    command.Character->Get<IUpdatableEntity>().SetTime(product->ProductionTime);
    auto& character = command.Character->Get<CharacterComponent>();
    character.IsProducing = true;
    character.ProductCount = command.ProductCount;
    co_return;
}

}  // namespace game
