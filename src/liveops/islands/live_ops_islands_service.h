#pragma once

#include <string>
#include <vector>

#include "engine/container/injected.h"
#include "liveops/framework/base_live_ops_service.h"
#include "liveops/islands/i_live_ops_islands_service.h"
#include "liveops/islands/live_ops_island_processor.h"

namespace game {

class MapLevelService;

// Event islands: a week each, on a map level of their own.
class LiveOpsIslandsService final : public BaseLiveOpsService<LiveOpsIslandProcessor, LiveOpsType::Islands>,
                                    public ILiveOpsIslandsService {
public:
    LiveOpsIslandsService(engine::Container& container, MapLevelService& mapLevels)
        : BaseLiveOpsService(container), _mapLevels(mapLevels) {}

    // The end is shown by a sequence of its own.
    void ShowPopup(const std::string&) override {}

    using BaseLiveOpsService::IsActive;
    bool IsActive() const override { return BaseLiveOpsService::IsActive(); }
    bool IsInLastChance(const std::string& levelId) const override { return EndingAt(levelId) != nullptr; }
    void LeaveForGood(const std::string& levelId) override;
    std::vector<std::string> GetSecondaryChainPrefixes() const override;

    // ---- of the island that runs
    const LiveOpsIslandConfig* GetActiveConfig() const override;
    const ExpeditionConfig* ActiveExpedition() const override;
    bool IsInMainChain(const std::string& entityId) const override;
    engine::DateTime GetActiveStartTime() const override;

private:
    // The event that leads to this map and is paying or in its last chance; null when there is none.
    LiveOpsIslandProcessor* EndingAt(const std::string& levelId) const;
    bool CountsAsActive(const LiveOpsIslandProcessor& island) const override;

    MapLevelService& _mapLevels;
};

}  // namespace game
