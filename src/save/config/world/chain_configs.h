#pragma once

#include <string>
#include <vector>

#include "save/config/entity_type.h"
#include "save/config/entity_with_id.h"

// Merge chains, where their items may appear, and the items book that shows them.
namespace game {

struct EntityChainConfig : EntityWithId {
    EntityType Type{};
    std::string MapID;
    std::vector<std::string> Entities;  // in chain order
    std::string Name;
    RECORD_FROM(EntityWithId, EntityChainConfig, Type, MapID, Entities, Name)
};

struct EntityByMapConfig : EntityWithId {
    std::string EntityID;
    std::vector<std::string> MapIDs;
    RECORD_FROM(EntityWithId, EntityByMapConfig, EntityID, MapIDs)
};

struct ItemsBookConfig : EntityWithId {
    std::string LevelId;
    std::string TabId;
    std::string TabIconPath;
    bool IsDetailed = false;
    bool IsWithResource = false;
    std::vector<std::string> Chains;
    RECORD_FROM(EntityWithId, ItemsBookConfig, LevelId, TabId, TabIconPath, IsDetailed, IsWithResource, Chains)
};

}  // namespace game
