#pragma once

#include "engine/tasks/task.h"
#include "features/production/processors/i_producing_processor.h"
#include "simulation/entities/entity_ptr.h"

namespace game {

class IEntityMap;
class IHouseManufacturing;
class ProducingHelper;

// Gives the player the goods that a house has finished, as many as fit on the board.
class HouseProcessor final : public IProducingProcessor {
public:
    HouseProcessor(IEntityMap& map, ProducingHelper& helper, IHouseManufacturing& manufacturing)
        : _map(map), _helper(helper), _manufacturing(manufacturing) {}

    // Always fails: production of goods is started in the house's queue.
    engine::Task<> ProcessStart(EntityPtr house) override;
    engine::Task<> ProcessFinish(EntityPtr house) override;

private:
    IEntityMap& _map;
    ProducingHelper& _helper;
    IHouseManufacturing& _manufacturing;
};

}  // namespace game
