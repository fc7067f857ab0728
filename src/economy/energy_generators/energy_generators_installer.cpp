#include "economy/energy_generators/energy_generators_installer.h"

#include "economy/energy_generators/energy_generator_initializer.h"
#include "economy/energy_generators/energy_generator_processor.h"
#include "economy/energy_generators/energy_generator_system.h"
#include "economy/energy_generators/reset_energy_generator_command.h"
#include "economy/energy_generators/ui/energy_generator_display.h"
#include "economy/energy_generators/ui/energy_generator_popup_ui.h"
#include "features/production/processors/bind_processor.h"
#include "framework/commands/bind_handler.h"
#include "simulation/systems/bind_system.h"
#include "startup/bind_init_service.h"
#include "ui/entity/popups/bind_popup.h"

namespace game {

using namespace engine;

void InstallEnergyGenerators(Container& container) {
    container.Bind<EnergyGeneratorService>()
        .As<IEnergyGeneratorService, IEnergyGeneratorOfferService, IEventAnalyticsProvider, IDisposable>();
    container.Bind<EnergyGeneratorDisplay>().As<IEnergyGeneratorDisplay>();
    BindProcessor<EnergyGeneratorProcessor>(container, {EntityType::EnergyGenerator});
    BindPopup<EnergyGeneratorPopupUI>(container, {EntityType::EnergyGenerator});
    BindHandler<ResetEnergyGeneratorCommandHandler>(container);
    BindSystem<EnergyGeneratorSystem>(container);
    BindInitService<EnergyGeneratorInitializer>(container);
}

}  // namespace game
