#pragma once

#include "engine/tasks/task.h"
#include "features/production/processors/worked_source_processor.h"
#include "simulation/entities/entity_ptr.h"
#include "simulation/requests/view_destroy_methods.h"

namespace game {

class GameEntity;

// A worked source that is harvested level by level, and gone after the last.
class HarvestedSourceProcessor : public WorkedSourceProcessor {
public:
    using WorkedSourceProcessor::WorkedSourceProcessor;

    engine::Task<> ProcessFinish(EntityPtr entity) final;

private:
    // Reports the level that is being collected.
    virtual void Report(const GameEntity& entity) = 0;
    virtual ViewDestroyMethod LastView() const = 0;
    // Called when the source has left the board, before its rewards lie there.
    virtual engine::Task<> OnGone(EntityPtr entity) = 0;
};

}  // namespace game
