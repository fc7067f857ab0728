#include "features/buildings/characters/commands/reset_character_production_command.h"

#include <stdexcept>

#include "engine/records/define.h"
#include "engine/strings/format.h"
#include "features/buildings/i_character_product_service.h"
#include "framework/commands/command_context.h"
#include "framework/events/catalogue/building_events.h"
#include "framework/events/i_event_router.h"
#include "save/config/entities/character_configs.h"
#include "save/config/entities/collection_configs.h"
#include "save/config/i_config_manager.h"
#include "services/analytics/analytics_service.h"
#include "simulation/components/building_components.h"
#include "simulation/components/component_interfaces.h"
#include "simulation/entities/game_entity.h"

DEFINE_RECORD(game::ResetCharacterProductionCommand)

namespace game {

using namespace engine;

Task<> ResetCharacterProductionCommandHandler::Process(ResetCharacterProductionCommand& command,
                                                       const CommandContext&) {
    auto& character = command.Character->Get<CharacterComponent>();
    const auto* product = _configs.Get<ProductConfig>(character.Product);
    const auto* box = product ? _configs.Get<FixedCollectionConfig>(product->ProductID) : nullptr;
    if (!box) throw std::invalid_argument(Format("\"{0}\" is no product with a fixed collection.", character.Product));
    _analytics.SendOrders("recipe", "complete", product->ResourceIDs, product->ResourceValues, box->ResourceIDs,
                          box->ResourceValues, {}, {});

    character.Product.clear();
    character.IsOnCooldown = true;
    auto& timer = command.Character->Get<IUpdatableEntity>();
    timer.SetTime(_products.GetCharacterCooldown());
    timer.IsFinished = false;
    _events.Trigger<CharacterProductionFinishedEvent>(command.Character);
    co_return;
}

}  // namespace game
