/*
 * Declares the harvested source whose level reports draw on stored worker combinations. The base
 * class drives the collection and calls the three private overrides, so they rely on its order:
 * Report before the finish command, OnGone after it and just for the last level.
 */
#pragma once

#include <string>
#include <string_view>

#include "engine/tasks/task.h"
#include "features/production/processors/harvested_source_processor.h"
#include "simulation/entities/entity_ptr.h"

namespace game {

class AnalyticsDataProvider;
class GameEntity;
class ICommandsProcessor;
class IEventProvider;
class IWorkerAssignmentService;
class ProducingHelper;

// Bushes, rocks and trees.
class ResourceSourceProcessor final : public HarvestedSourceProcessor {
public:
    ResourceSourceProcessor(ICommandsProcessor& commands, IEventProvider& events, IWorkerAssignmentService& workers,
                            ProducingHelper& helper, AnalyticsDataProvider& analyticsData)
        : HarvestedSourceProcessor(commands, events, workers, helper), _analyticsData(analyticsData) {}

private:
    void Report(const GameEntity& entity) override;
    ViewDestroyMethod LastView() const override;
    engine::Task<> OnGone(EntityPtr entity) override;
    static std::string GetWorkerCount(const GameEntity& entity, std::string_view workersCombination);

    // Held by reference, so it must outlive the processor. Report also changes it, by removing the
    // combination it has sent.
    AnalyticsDataProvider& _analyticsData;
};

}  // namespace game
