#pragma once

#include "save/sections/obsolete_data.h"
#include "simulation/entities/entity_ptr.h"

namespace game {

class GameEntity;
class MapLevelDataProvider;

// The saved records of obsolete entities on the loaded map.
class ObsoleteRecords {
public:
    ObsoleteRecords(ObsoleteDataProvider& section, MapLevelDataProvider& mapLevel)
        : _section(section), _mapLevel(mapLevel) {}

    // Null when there is none. The pointer is valid until the list changes.
    ObsoleteEntityData* Find(int entityIndex) const;
    // Throws when there is none.
    ObsoleteEntityData& Of(const GameEntity& entity) const;
    ObsoleteEntityData& Add(const GameEntity& entity);
    // Removes the entity's record, and returns its rewards. Throws when there is none.
    RewardEntries TakeOut(const GameEntity& entity);
    void RemoveOrphans(const Entities& onBoard);

    static RewardEntries RewardsOf(const ObsoleteEntityData& record);
    static void SetRewards(ObsoleteEntityData& record, const RewardEntries& rewards);

private:
    ObsoleteDataProvider& _section;
    const MapLevelDataProvider& _mapLevel;
};

}  // namespace game
