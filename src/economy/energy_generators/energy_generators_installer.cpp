#include "economy/energy_generators/energy_generators_installer.h"

#include "economy/energy_generators/energy_generator_initializer.h"
#include "economy/energy_generators/energy_generator_system.h"
#include "economy/energy_generators/ui/energy_generator_display.h"
#include "economy/energy_generators/ui/energy_generator_popup_ui.h"
#include "simulation/systems/bind_system.h"
#include "startup/bind_init_service.h"
#include "ui/entity/popups/bind_popup.h"

namespace game {

using namespace engine;

void InstallEnergyGenerators(Container& container) {
    container.Bind<EnergyGeneratorService>()
        .As<IEnergyGeneratorService, IEnergyGeneratorOfferService, IEventAnalyticsProvider, IDisposable>();
    container.Bind<EnergyGeneratorDisplay>().As<IEnergyGeneratorDisplay>();
    BindPopup<EnergyGeneratorPopupUI>(container, {EntityType::EnergyGenerator});
    BindSystem<EnergyGeneratorSystem>(container);
    BindInitService<EnergyGeneratorInitializer>(container);
}

}  // namespace game
