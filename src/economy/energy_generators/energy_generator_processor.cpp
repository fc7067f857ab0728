/*
 * Finishing production on a generator means collecting its energy. The entity must have both
 * components, and the work is done before the task is returned to a waiting caller.
 */
#include "economy/energy_generators/energy_generator_processor.h"

#include "economy/energy/i_energy_generator_service.h"
#include "simulation/components/component_interfaces.h"
#include "simulation/components/producer_components.h"
#include "simulation/entities/game_entity.h"

namespace game {

using namespace engine;

Task<> EnergyGeneratorProcessor::ProcessFinish(EntityPtr entity) {
    _generators.CollectEnergy(entity->Get<EnergyGeneratorComponent>(), entity->Get<IUpdatableEntity>());
    co_return;
}

}  // namespace game
