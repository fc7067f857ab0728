#pragma once

#include <string>
#include <string_view>

#include "engine/tasks/task.h"
#include "features/production/processors/worked_source_processor.h"
#include "simulation/entities/entity_ptr.h"

namespace game {

class AnalyticsDataProvider;
class GameEntity;
class ICommandsProcessor;
class IEventProvider;
class IWorkerAssignmentService;
class ProducingHelper;

// Bushes, rocks and trees: harvested level by level, and gone after the last.
class ResourceSourceProcessor final : public WorkedSourceProcessor {
public:
    ResourceSourceProcessor(ICommandsProcessor& commands, IEventProvider& events, IWorkerAssignmentService& workers,
                            ProducingHelper& helper, AnalyticsDataProvider& analyticsData)
        : WorkedSourceProcessor(commands, events, workers, helper), _analyticsData(analyticsData) {}

    engine::Task<> ProcessFinish(EntityPtr entity) override;

private:
    void Report(const GameEntity& entity);
    static std::string GetWorkerCount(const GameEntity& entity, std::string_view workersCombination);

    AnalyticsDataProvider& _analyticsData;
};

}  // namespace game
