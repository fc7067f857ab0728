/*
 * Raises the level and clears the old rewards before UpdateComponents runs, so that it works from
 * the new level and an empty reward list.
 */
#include "features/production/commands/next_level.h"

#include "simulation/components/component_interfaces.h"
#include "simulation/entities/game_entity.h"
#include "simulation/entities/i_entity_creator.h"

namespace game {

using namespace engine;

void GoToNextLevel(GameEntity& entity, IEntityCreator& creator) {
    ++entity.Get<IProducingComponent>().CurrentLevel;
    entity.Get<IHasRewards>().Rewards.clear();
    creator.UpdateComponents(entity);
}

}  // namespace game
