#include "save/entities/processors/component_data_processors.h"

#include "save/entities/processors/component_data_processor.h"

namespace game {

namespace {

template <class... Classes>
std::string ComponentClassName(size_t key, ComponentList<Classes...>) {
    return std::array{&engine::kTypeKey<Classes>...}[key]->Name();
}

}  // namespace

ComponentDataProcessors::ComponentDataProcessors(engine::Container& container) {
    AddTimerProcessors(container);
    AddSourceProcessors(container);
    AddGeneratorProcessors(container);
    AddCollectionProcessors(container);
    AddBuildingProcessors(container);
    AddItemProcessors(container);
    for (size_t key = 0; key < _processors.size(); ++key) {
        if (_processors[key]) continue;
        throw std::logic_error(ComponentClassName(key, ComponentClasses()) + " has no data processor.");
    }
}

ComponentDataProcessors::~ComponentDataProcessors() = default;

void ComponentDataProcessors::Add(size_t key, std::unique_ptr<IComponentDataProcessor> processor) {
    if (_processors[key]) throw std::logic_error(ComponentClassName(key, ComponentClasses()) + " has two processors.");
    _processors[key] = std::move(processor);
}

}  // namespace game
