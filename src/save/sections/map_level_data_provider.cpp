#include "save/sections/map_level_data_provider.h"

#include "engine/json/record_json.h"
#include "engine/log/log.h"
#include "engine/records/define.h"
#include "engine/strings/format.h"
#include "save/sections/player_data.h"
#include "simulation/rewards/reward_object.h"

using namespace engine;

namespace game {

MapLevelData* MapLevelDataProvider::GetLevelData(std::string_view levelId) const {
    if (const auto* level = _levels.Find(levelId)) return level->Get();
    LogError(Format("Missing map level data for level '{0}'", levelId));
    return nullptr;
}

void MapLevelDataProvider::TryCreateLevelData(std::string_view levelId) {
    if (_levels.Contains(levelId)) return;
    MapLevelData level;
    level.LevelId = levelId;
    level.Level = 1;
    _levels[levelId] = std::move(level);
}

void MapLevelDataProvider::SetLevel(std::string_view levelId) {
    TryCreateLevelData(levelId);
    Data = _levels.At(levelId);
}

void MapLevelDataProvider::InitLevel() {
    const auto* level = _levels.Find(_player.Data->MapLevelId);
    Data = level ? *level : nullptr;
}

void MapLevelDataProvider::AddRewardObjectToCreate(std::string_view levelId, const RewardObject& rewardObject) {
    TryCreateLevelData(levelId);
    auto [x, y] = rewardObject.StoredPosition;
    _levels.At(levelId)->RewardObjectsToCreate.push_back({.Index = rewardObject.Index,
                                                          .Rewards = rewardObject.Rewards,
                                                          .X = x,
                                                          .Y = y,
                                                          .ViewType = rewardObject.ViewType});
}

std::string MapLevelDataProvider::GetData() {
    JsonWriter writer;
    writer.BeginList();
    for (const auto& [id, level] : _levels) WriteJson(writer, DescriptionOf<MapLevelData>(), level.Get());
    writer.EndList();
    return writer.Take();
}

void MapLevelDataProvider::SetData(std::string_view jsonData) {
    auto records = FromJson<std::optional<std::vector<MapLevelData>>>(jsonData);
    if (!records) return;
    Levels levels;
    for (MapLevelData& record : *records) {
        std::string id = record.LevelId;
        if (id.empty()) throw DataError("LevelId", "a map level's record has none");
        if (!levels.TryAdd(id, std::move(record))) throw DataError("LevelId", Format("two records have \"{0}\"", id));
    }
    _levels = std::move(levels);
}

}  // namespace game
