#include "economy/energy_generators/energy_generators_installer.h"

#include "economy/energy/i_energy_generator_service.h"
#include "engine/container/container.h"

namespace game {

void InstallEnergyGenerators(engine::Container& container) {
    container.Bind<NoEnergyGenerators>().As<IEnergyGeneratorService>();
}

}  // namespace game
