/*
 * Turns area states into Area objects, each with its config and an unlock scheme. Create works out
 * the states of a new game and passes them to Load, so both ways share the same building and
 * sorting. The layout decides which areas must exist, and the map level service supplies their
 * configs.
 */
#include "startup/init_services/level/level_areas_loader.h"

#include <algorithm>

#include "engine/records/data_error.h"
#include "engine/strings/format.h"
#include "map/areas/area.h"
#include "map/areas/unlock_scheme_factory.h"
#include "map/levels/i_level_config_holder.h"
#include "map/levels/level_config.h"
#include "map/levels/map_level_service.h"
#include "save/config/world/map_configs.h"
#include "save/game_state/persistent_game_state_data.h"

using namespace engine;

namespace game {
namespace {

// An area of a config type not listed here counts as having a price, so it starts locked.
bool CostsNothing(const LevelAreaConfig& config) {
    if (auto* priced = dynamic_cast<const ResourcesLevelAreaConfig*>(&config)) {
        return priced->WandsToUnlock == 0 && !priced->UnlockResourcesIds;
    }
    if (auto* paid = dynamic_cast<const PaidLevelAreaConfig*>(&config)) return paid->ProductID.empty();
    if (auto* paid = dynamic_cast<const TwistedPaidLevelAreaConfig*>(&config)) return paid->ProductID.empty();
    return false;
}

}  // namespace

LevelAreasLoader::Areas LevelAreasLoader::Create() const {
    std::vector<PersistentLevelAreaData> states;
    for (int index : IndicesOfLayout()) {
        const LevelAreaConfig& config = ConfigOf(index);
        // Without reveal types nothing could lift the fog later, so the area starts revealed. It
        // starts unlocked only if it is free as well.
        bool isRevealed = !config.AreaRevealTypes;
        states.push_back({index, isRevealed, isRevealed && CostsNothing(config)});
    }
    return Load(states);
}

LevelAreasLoader::Areas LevelAreasLoader::Load(std::span<const PersistentLevelAreaData> saved) const {
    std::vector<PersistentLevelAreaData> states(saved.begin(), saved.end());
    // With 1 and 3 saved and 1, 2 and 3 in the layout, 2 is appended as hidden and locked, and the
    // sort below moves it between them. After Create this adds nothing.
    for (int index : IndicesOfLayout()) {
        if (std::ranges::count(saved, index, &PersistentLevelAreaData::Index) == 0)
            states.push_back({index, false, false});
    }
    Areas areas;
    for (const PersistentLevelAreaData& state : states) {
        const LevelAreaConfig& config = ConfigOf(state.Index);
        areas.push_back(
            std::make_shared<Area>(config, CreateUnlockScheme(_container, config), state.IsRevealed, state.IsUnlocked));
    }
    std::ranges::stable_sort(areas, {}, &Area::Index);
    return areas;
}

// Many cells name the same area; the set keeps each index once.
std::set<int> LevelAreasLoader::IndicesOfLayout() const {
    const LevelConfig* layout = _layout.GetLevelConfig();
    if (!layout) throw DataError("MapConfig", "the player's island has no layout");
    std::set<int> indices;
    for (const LevelConfig::CellsRow& row : layout->Cells) {
        for (const LevelConfig::Cell& cell : row.Cells) indices.insert(cell.AreaIndex);
    }
    return indices;
}

const LevelAreaConfig& LevelAreasLoader::ConfigOf(int index) const {
    if (const LevelAreaConfig* config = _mapLevels.GetLevelAreaConfig(index)) return *config;
    throw DataError({}, Format("Config not found for area {0}", index));
}

}  // namespace game
