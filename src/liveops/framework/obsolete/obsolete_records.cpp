#include "liveops/framework/obsolete/obsolete_records.h"

#include <algorithm>

#include "engine/log/log.h"
#include "engine/strings/format.h"
#include "save/sections/map_level_data_provider.h"
#include "simulation/entities/game_entity.h"

namespace game {

using namespace engine;

ObsoleteEntityData* ObsoleteRecords::Find(int entityIndex) const {
    if (!_section.Data) return nullptr;
    for (ObsoleteEntityData& record : _section.Data->ObsoleteEntities) {
        if (record.Index == entityIndex && record.LevelId == _mapLevel.Data->LevelId) return &record;
    }
    return nullptr;
}

ObsoleteEntityData& ObsoleteRecords::Of(const GameEntity& entity) const {
    if (ObsoleteEntityData* record = Find(entity.Index)) return *record;
    throw std::out_of_range(Format("{0} has no obsolete record.", entity));
}

ObsoleteEntityData& ObsoleteRecords::Add(const GameEntity& entity) {
    return _section.Data->ObsoleteEntities.emplace_back(ObsoleteEntityData{_mapLevel.Data->LevelId, entity.Index, {}});
}

RewardEntries ObsoleteRecords::TakeOut(const GameEntity& entity) {
    const ObsoleteEntityData& record = Of(entity);
    RewardEntries rewards = RewardsOf(record);
    std::vector<ObsoleteEntityData>& records = _section.Data->ObsoleteEntities;
    records.erase(records.begin() + (&record - records.data()));
    return rewards;
}

void ObsoleteRecords::RemoveOrphans(const Entities& onBoard) {
    std::erase_if(_section.Data->ObsoleteEntities, [&](const ObsoleteEntityData& record) {
        if (record.LevelId != _mapLevel.Data->LevelId) return false;
        if (std::ranges::count(onBoard, record.Index, &GameEntity::Index) > 0) return false;
        LogError(Format("Obsolete entity with index {0} doesn't exist! Removed from list", record.Index));
        return true;
    });
}

RewardEntries ObsoleteRecords::RewardsOf(const ObsoleteEntityData& record) {
    RewardEntries rewards;
    for (const auto& reward : record.Rewards) {
        if (reward) rewards.push_back(*reward);
    }
    return rewards;
}

void ObsoleteRecords::SetRewards(ObsoleteEntityData& record, const RewardEntries& rewards) {
    record.Rewards.clear();
    for (const RewardEntry& reward : rewards) record.Rewards.push_back(std::make_shared<RewardEntry>(reward));
}

}  // namespace game
