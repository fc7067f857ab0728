#pragma once

#include "engine/tasks/task.h"
#include "features/production/processors/i_producing_processor.h"
#include "simulation/entities/entity_ptr.h"

namespace game {

class IEntityMap;
class IHouseManufacturing;
class ProducingHelper;

// Hands over the goods that a house has finished, as many as fit.
class HouseProcessor final : public IProducingProcessor {
public:
    HouseProcessor(IEntityMap& map, ProducingHelper& helper, IHouseManufacturing& manufacturing)
        : _map(map), _helper(helper), _manufacturing(manufacturing) {}

    // Fails: goods are started in the house's queue.
    engine::Task<> ProcessStart(EntityPtr house) override;
    engine::Task<> ProcessFinish(EntityPtr house) override;

private:
    IEntityMap& _map;
    ProducingHelper& _helper;
    IHouseManufacturing& _manufacturing;
};

}  // namespace game
