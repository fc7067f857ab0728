#pragma once

#include <string>

#include "engine/tasks/task.h"
#include "features/production/i_producing_service.h"
#include "features/production/processors/i_producing_processor.h"
#include "save/config/entity_type.h"
#include "simulation/entities/entity_ptr.h"

namespace engine {
class Container;
}

namespace game {

class IEntityMap;

// Hands the entity on a cell to the processor that BindProcessor names for its type.
class ProducingService final : public IProducingService {
public:
    ProducingService(IEntityMap& map, engine::Container& services) : _map(map), _services(services) {}

    bool CanStart(const GameEntity& entity) const override;
    engine::Task<> StartProducing(int x, int y) override;
    engine::Task<> FinishProducing(int x, int y) override;
    void SetProduct(std::string productID) override;

private:
    using Step = engine::Task<> (IProducingProcessor::*)(EntityPtr);

    engine::Task<> Process(int x, int y, Step step);
    // Null, and reported, when there is none.
    IProducingProcessor* ProcessorOf(EntityType type) const;

    IEntityMap& _map;
    engine::Container& _services;
};

}  // namespace game
