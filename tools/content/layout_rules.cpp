#include <algorithm>
#include <set>

#include "content_checks.h"
#include "engine/strings/format.h"
#include "map/levels/map_config.h"
#include "save/config/entities/game_entity_config.h"
#include "save/config/world/map_configs.h"

namespace game {

using namespace engine;

namespace {

void CheckLayout(const LevelConfig& level, const ContentSources& sources, Faults& faults) {
    auto report = [&](const std::string& reason) { faults.push_back(Format("layout {0}: {1}", level.Id, reason)); };
    auto checkEntity = [&](const std::string& id, int x, int y) {
        const auto* entity = sources.Find<GameEntityConfig>(id);
        if (id.empty() || (entity && EntityTypeOf(*entity))) return;
        report(Format("cell {0},{1}: there is no entity record \"{2}\"", x, y, id));
    };

    std::set<int> named;
    for (int x = 0; x < std::ssize(level.Cells); ++x) {
        for (int y = 0; y < std::ssize(level.Cells[x].Cells); ++y) {
            const LevelConfig::Cell& cell = level.Cells[x].Cells[y];
            checkEntity(cell.EntityId, x, y);
            if (cell.IsAccessible) named.insert(cell.AreaIndex);
        }
    }
    for (const LevelConfig::AreaData& area : level.Areas) {
        named.insert(area.AreaIndex);
        for (const auto& preset : area.CellPresets) {
            for (const auto& cell : preset.Cells) checkEntity(cell.EntityId, cell.X, cell.Y);
        }
    }

    std::set<int> recorded;
    for (const auto& record : sources.Records) {
        const auto* area = dynamic_cast<const LevelAreaConfig*>(record.get());
        if (!area || area->LevelId != level.Id) continue;
        recorded.insert(area->Index);
        if (!named.contains(area->Index)) faults.push_back(sources.PlaceOf(*area, "Index") + ": the layout lacks it");
    }
    for (int index : named) {
        if (!recorded.contains(index)) report(Format("area {0} has no LevelAreaConfig", index));
        auto area = std::ranges::find(level.Areas, index, &LevelConfig::AreaData::AreaIndex);
        if (area == level.Areas.end() || area->StartingPositions.empty()) {
            report(Format("area {0} has no starting position", index));
        }
    }
}

}  // namespace

void CheckLayouts(const ContentSources& sources, Faults& faults) {
    std::unique_ptr<MapConfig> map;
    try {
        map = LoadMapConfig();
    } catch (const std::exception& error) {
        return faults.push_back(error.what());
    }
    for (const LevelConfig& level : map->Levels) CheckLayout(level, sources, faults);
    for (const auto& record : sources.Records) {
        const auto* level = dynamic_cast<const MapLevelConfig*>(record.get());
        if (!level || level->IsFake || std::ranges::count(map->Levels, level->LevelId, &LevelConfig::Id) > 0) continue;
        faults.push_back(Format("{0}: there is no layout \"{1}\"", sources.PlaceOf(*level, "LevelId"), level->LevelId));
    }
}

}  // namespace game
