/*
 * Collects a generator's energy as soon as its popup is shown, then closes the popup if the
 * generator has nothing left.
 */
#include "economy/energy_generators/ui/energy_generator_popup_ui.h"

#include "economy/energy/i_energy_generator_service.h"
#include "simulation/components/producer_components.h"
#include "simulation/entities/game_entity.h"

namespace game {

void EnergyGeneratorPopupUI::OnShow(const EntityPtr& entity) {
    auto& generator = entity->Get<EnergyGeneratorComponent>();
    _generators.CollectEnergy(generator, entity->Get<IUpdatableEntity>());
    if (generator.CurrentEnergy == 0) Hide();
}

}  // namespace game
