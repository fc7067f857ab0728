#include "economy/energy_generators/energy_generator_system.h"

#include <algorithm>

#include "economy/energy/i_energy_generator_service.h"
#include "simulation/components/component_interfaces.h"
#include "simulation/components/producer_components.h"
#include "simulation/entities/game_entity.h"
#include "simulation/game_state.h"

namespace game {

using namespace engine;

void EnergyGeneratorSystem::DoUpdate(float elapsed) {
    Entities& active = _generators.ActiveGenerators();
    std::erase_if(active, [](const EntityPtr& entity) { return entity->Get<IUpdatableEntity>().IsFinished; });
    for (const EntityPtr& entity : active) {
        auto& generator = entity->Get<EnergyGeneratorComponent>();
        generator.TimeFromLastEnergy += elapsed;
        if (generator.IsFilled() || generator.TimeFromLastEnergy < generator.SecondsPerEnergy) continue;

        int made =
            std::min(static_cast<int>(generator.TimeFromLastEnergy / generator.SecondsPerEnergy), generator.EnergyLeft);
        generator.EnergyLeft -= made;
        generator.TimeFromLastEnergy -= generator.SecondsPerEnergy * static_cast<float>(made);
        generator.CurrentEnergy = std::min(generator.CurrentEnergy + made, generator.MaxCapacity);
        if (made == 0) continue;
        _state.DirtyStates.Add(entity, EntityDirtyState::Update);
    }
}

}  // namespace game
