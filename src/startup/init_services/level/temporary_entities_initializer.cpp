#include "startup/init_services/level/temporary_entities_initializer.h"

#include "simulation/components/timer_components.h"
#include "simulation/entities/game_entity.h"
#include "simulation/game_state.h"

using namespace engine;

namespace game {

Task<> TemporaryEntitiesInitializer::Init() {
    for (const EntityPtr& entity : _gameState.Entities) {
        if (entity->Has<TemporaryEntityComponent>()) _gameState.DirtyStates.Add(entity, EntityDirtyState::Update);
    }
    co_return;
}

}  // namespace game
