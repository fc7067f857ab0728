/*
 * Answers questions about the event islands by looking through the processors of the base service.
 * Some answers go by the active processor, others by map level, which also finds an island that
 * isn't the active one. Nothing is cached here, and with no matching island the getters give null,
 * false, an empty list or a default time.
 */
#include "liveops/islands/live_ops_islands_service.h"

#include <algorithm>

#include "engine/log/log.h"
#include "map/levels/map_level_service.h"
#include "save/config/world/chain_configs.h"

namespace game {

using namespace engine;

bool LiveOpsIslandsService::CountsAsActive(const LiveOpsIslandProcessor& island) const {
    // LastShow is added to the playable states, so the lookup by map below still finds an island
    // in that status.
    return island.IsPlayable() || island.Data().Status == LiveOpsStatus::LastShow;
}

LiveOpsIslandProcessor* LiveOpsIslandsService::EndingAt(const std::string& levelId) const {
    // If two ending events share a level, the first in the list wins.
    auto island = std::ranges::find_if(Processors(), [&levelId](const LiveOpsIslandProcessor* other) {
        return other->ExpeditionConfig().LevelId == levelId && other->IsRunning() &&
               other->Data().Status != LiveOpsStatus::Active;
    });
    return island == Processors().end() ? nullptr : *island;
}

void LiveOpsIslandsService::LeaveForGood(const std::string& levelId) {
    if (LiveOpsIslandProcessor* island = EndingAt(levelId)) island->LeaveForGood();
}

std::vector<std::string> LiveOpsIslandsService::GetSecondaryChainPrefixes() const {
    const MapLevelConfig& level = _mapLevels.CurrentConfig();
    if (level.LevelType != MapLevelType::LiveOpsIsland) {
        LogError("[LiveOps Islands] Keywords drop only");
        return {};
    }
    auto isHere = [&level](const LiveOpsIslandProcessor* island) {
        return island->ExpeditionConfig().LevelId == level.LevelId;
    };
    // The active island is preferred when it belongs to this map. Otherwise, say with A active and
    // the player on B's level, the search takes the first island of this level that counts as
    // active.
    const LiveOpsIslandProcessor* island = GetActiveProcessor();
    if (!island || !isHere(island)) {
        auto found = std::ranges::find_if(Processors(), [this, &isHere](const LiveOpsIslandProcessor* other) {
            return isHere(other) && CountsAsActive(*other);
        });
        island = found == Processors().end() ? nullptr : *found;
    }
    if (island) return island->SecondaryChainHandler().GetActiveSecondaryChainPrefixes();
    LogError("[LiveOps Islands] Not found active processor");
    return {};
}

const LiveOpsIslandConfig* LiveOpsIslandsService::GetActiveConfig() const {
    const LiveOpsIslandProcessor* island = GetActiveProcessor();
    return island ? &island->Config() : nullptr;
}

const ExpeditionConfig* LiveOpsIslandsService::ActiveExpedition() const {
    const LiveOpsIslandProcessor* island = GetActiveProcessor();
    return island ? &island->ExpeditionConfig() : nullptr;
}

bool LiveOpsIslandsService::IsInMainChain(const std::string& entityId) const {
    const LiveOpsIslandProcessor* island = GetActiveProcessor();
    return island && std::ranges::count(island->ChainHandler().MainChainConfig().Entities, entityId) > 0;
}

DateTime LiveOpsIslandsService::GetActiveStartTime() const {
    const LiveOpsIslandProcessor* island = GetActiveProcessor();
    // Without an active island this is a default DateTime, not a launch time, so callers have to
    // tell the two apart.
    return island ? island->Data().CurrentLaunchTime : DateTime();
}

}  // namespace game
