#include "features/production/production_installer.h"

#include "features/production/commands/assign_product_to_character_command.h"
#include "features/production/commands/finish_generator_command.h"
#include "features/production/commands/finish_production_command.h"
#include "features/production/commands/force_stop_temporary_generators_command.h"
#include "features/production/commands/process_product_source_command.h"
#include "features/production/commands/reset_character_production_command.h"
#include "features/production/commands/reset_energy_generator_command.h"
#include "features/production/commands/set_production_cooldown_command.h"
#include "features/production/commands/start_production_command.h"
#include "features/production/i_producing_service.h"
#include "features/production/processors/energy_generator_processor.h"
#include "features/production/processors/product_resource_source_processor.h"
#include "features/production/processors/resource_source_processor.h"
#include "features/production/processors/source_generator_processor.h"
#include "features/production/producing_helper.h"
#include "features/production/producing_service.h"
#include "framework/commands/bind_handler.h"
#include "map/i_entity_map.h"
#include "save/config/entity_type.h"

namespace game {

using namespace engine;

namespace {

// A line in a comment keeps the place of a feature that is still to come.
ProducingService::Processors ProcessorsByType(Container& services) {
    using enum EntityType;
    return {
        {ResourceSource, &services.Resolve<ResourceSourceProcessor>()},
        {StaticResourceSource, &services.Resolve<ResourceSourceProcessor>()},
        {ProductResourceSource, &services.Resolve<ProductResourceSourceProcessor>()},
        {SourceGenerator, &services.Resolve<SourceGeneratorProcessor>()},
        {ProductSourceGenerator, &services.Resolve<SourceGeneratorProcessor>()},
        {StaticSourceGenerator, &services.Resolve<SourceGeneratorProcessor>()},
        {StaticRandomSourceGenerator, &services.Resolve<SourceGeneratorProcessor>()},
        {EnergyGenerator, &services.Resolve<EnergyGeneratorProcessor>()},
        // Character, House, Aviary
        // TwistedParkSource, AreaLockingResourceSource
        // LiveOpsResourceSource, LiveOpsSourceGenerator, LiveOpsCollectionSource
    };
}

}  // namespace

void InstallProduction(Container& container) {
    container.Bind<ProducingHelper>();
    container.Bind<ResourceSourceProcessor>();
    container.Bind<ProductResourceSourceProcessor>();
    container.Bind<SourceGeneratorProcessor>();
    container.Bind<EnergyGeneratorProcessor>();
    container
        .Bind<ProducingService>([](Container& services) {
            return std::make_unique<ProducingService>(services.Resolve<IEntityMap>(), ProcessorsByType(services));
        })
        .As<IProducingService>();

    BindHandler<StartProductionCommandHandler>(container);
    BindHandler<FinishProductionCommandHandler>(container);
    BindHandler<FinishGeneratorCommandHandler>(container);
    BindHandler<ProcessProductSourceCommandHandler>(container);
    BindHandler<SetProductionCooldownCommandHandler>(container);
    BindHandler<AssignProductToCharacterCommandHandler>(container);
    BindHandler<ResetCharacterProductionCommandHandler>(container);
    BindHandler<ResetEnergyGeneratorCommandHandler>(container);
    BindHandler<ForceStopTemporaryGeneratorsCommandHandler>(container);
}

}  // namespace game
