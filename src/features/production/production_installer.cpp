/*
 * Registers the feature in the container: the helper, the service behind its interface, the
 * processors with their entity types, and the command handlers. The processor bindings are data
 * for ProducingService, which looks up the row for an entity's type at run time.
 */
#include "features/production/production_installer.h"

#include "features/production/commands/finish_generator_command.h"
#include "features/production/commands/finish_production_command.h"
#include "features/production/commands/force_stop_temporary_generators_command.h"
#include "features/production/commands/process_product_source_command.h"
#include "features/production/commands/set_production_cooldown_command.h"
#include "features/production/commands/start_production_command.h"
#include "features/production/i_producing_service.h"
#include "features/production/processors/bind_processor.h"
#include "features/production/processors/product_resource_source_processor.h"
#include "features/production/processors/resource_source_processor.h"
#include "features/production/processors/source_generator_processor.h"
#include "features/production/producing_helper.h"
#include "features/production/producing_service.h"
#include "framework/commands/bind_handler.h"
#include "save/config/entity_type.h"

namespace game {

using namespace engine;

void InstallProduction(Container& container) {
    container.Bind<ProducingHelper>();
    container.Bind<ProducingService>().As<IProducingService>();

    using enum EntityType;
    // A new entity type that is to produce must be named in a BindProcessor call. Without a row
    // for it, CanStart returns false, and starting or finishing ends in an error in the log.
    BindProcessor<ResourceSourceProcessor>(container, {ResourceSource, StaticResourceSource});
    BindProcessor<ProductResourceSourceProcessor>(container, {ProductResourceSource});
    // Four types share this processor, so a change in it reaches the static generators as well as
    // the others.
    BindProcessor<SourceGeneratorProcessor>(
        container, {SourceGenerator, ProductSourceGenerator, StaticSourceGenerator, StaticRandomSourceGenerator});

    // Handlers are bound one by one, so a new production command needs its own line.
    BindHandler<StartProductionCommandHandler>(container);
    BindHandler<FinishProductionCommandHandler>(container);
    BindHandler<FinishGeneratorCommandHandler>(container);
    BindHandler<ProcessProductSourceCommandHandler>(container);
    BindHandler<SetProductionCooldownCommandHandler>(container);
    BindHandler<ForceStopTemporaryGeneratorsCommandHandler>(container);
}

}  // namespace game
