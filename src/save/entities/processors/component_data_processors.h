#pragma once

#include <array>
#include <memory>

#include "engine/container/container.h"
#include "simulation/components/component_keys.h"
#include "simulation/components/entity_component.h"

namespace game {

class IComponentDataProcessor;

// The one data processor of each component class. Building it fails when a class has none, or two.
class ComponentDataProcessors {
public:
    explicit ComponentDataProcessors(engine::Container& container);
    ~ComponentDataProcessors();

    IComponentDataProcessor& Of(const EntityComponent& component) const { return *_processors[component.ClassKey]; }

private:
    template <class... Processors>
    void Add(engine::Container& container) {
        (Add(ComponentKeyOf<typename Processors::Component>(), container.Build<Processors>()), ...);
    }
    void Add(size_t key, std::unique_ptr<IComponentDataProcessor> processor);

    // Each of these functions is at the end of the file with its processors.
    void AddTimerProcessors(engine::Container& container);
    void AddSourceProcessors(engine::Container& container);
    void AddGeneratorProcessors(engine::Container& container);
    void AddCollectionProcessors(engine::Container& container);
    void AddBuildingProcessors(engine::Container& container);
    void AddItemProcessors(engine::Container& container);

    std::array<std::unique_ptr<IComponentDataProcessor>, ComponentClasses::kCount> _processors;
};

}  // namespace game
