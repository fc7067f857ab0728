#pragma once

#include "features/production/processors/i_producing_processor.h"
#include "simulation/entities/bound_by_type.h"

namespace game {

struct ProcessorRow {
    IProducingProcessor& (*Resolve)(engine::Container& services);
};

// The production rule of entities of these types, which share one processor.
template <class Processor>
engine::BindingOf<Processor> BindProcessor(engine::Container& container, std::initializer_list<EntityType> types) {
    auto resolve = [](engine::Container& services) -> IProducingProcessor& { return services.Resolve<Processor>(); };
    BindForTypes(container, types, ProcessorRow{resolve});
    return container.Bind<Processor>();
}

}  // namespace game
