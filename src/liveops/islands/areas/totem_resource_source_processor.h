#pragma once

#include "features/production/processors/harvested_source_processor.h"

namespace game {

class IConfigManager;
class IIslandWindows;
class LiveOpsIslandsService;
class MapController;
struct LiveOpsIslandRewardConfig;

// A totem locks an area of an event island. Its last load opens the area.
class TotemResourceSourceProcessor final : public HarvestedSourceProcessor {
public:
    TotemResourceSourceProcessor(ICommandsProcessor& commands, IEventProvider& events,
                                 IWorkerAssignmentService& workers, ProducingHelper& helper, IConfigManager& configs,
                                 MapController& map, LiveOpsIslandsService& islands, IIslandWindows& windows)
        : HarvestedSourceProcessor(commands, events, workers, helper),
          _configs(configs),
          _map(map),
          _islands(islands),
          _windows(windows) {}

private:
    void OnStarted(const GameEntity& entity) override;
    void Report(const GameEntity& entity) override;
    ViewDestroyMethod LastView() const override;
    engine::Task<> OnGone(EntityPtr entity) override;
    const LiveOpsIslandRewardConfig* RewardOf(const GameEntity& totem) const;

    const IConfigManager& _configs;
    MapController& _map;
    LiveOpsIslandsService& _islands;
    IIslandWindows& _windows;
};

}  // namespace game
