#include "features/buildings/characters/order_phase.h"

#include <string>

#include "save/config/entities/character_configs.h"
#include "save/config/entity_type.h"
#include "save/config/i_config_manager.h"
#include "save/wallet/i_wallet.h"
#include "simulation/components/building_components.h"
#include "simulation/components/component_interfaces.h"
#include "simulation/entities/game_entity.h"
#include "simulation/game_state.h"

namespace game {

using namespace engine;

OrderPhase PhaseOf(const GameEntity& character) {
    const auto& state = character.Get<CharacterComponent>();
    const auto& timer = character.Get<IUpdatableEntity>();
    if (state.IsOnCooldown) return OrderPhase::Resting;
    if (timer.IsFinished) return OrderPhase::Ready;
    if (timer.IsActive) return OrderPhase::InProgress;
    return state.Product.empty() ? OrderPhase::WithoutOrder : OrderPhase::PreOrder;
}

Entities CharactersOf(const GameState& state) {
    Entities characters;
    for (const EntityPtr& entity : state.Entities) {
        if (entity->Type == EntityType::Character) characters.push_back(entity);
    }
    return characters;
}

const ProductConfig* OrderOf(const GameEntity& character, const IConfigManager& configs) {
    const std::string& id = character.Get<CharacterComponent>().Product;
    return id.empty() ? nullptr : configs.Get<ProductConfig>(id);
}

bool HoldsIngredients(const IWallet& wallet, const ProductConfig& order) {
    for (size_t i = 0; i < order.ResourceIDs.size(); ++i) {
        if (!wallet.HasEnough(order.ResourceIDs[i], order.ResourceValues.at(i))) return false;
    }
    return true;
}

}  // namespace game
