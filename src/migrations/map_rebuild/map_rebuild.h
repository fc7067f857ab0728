#pragma once

#include <array>
#include <span>
#include <string_view>

#include "engine/json/json.h"

// Changes the saved state of a map for a new version in which areas have other cells. These functions only leave
// instructions in the save. When the map is loaded the next time, the entities are created.
namespace game::migration {

class AreaLayout;

// Creates a building for players who have already unlocked its new place, but not yet revealed its old one.
struct EntityMigrationCreateRequest {
    std::string_view ID;
    int UnlockedArea = 0;    // the new place
    int UnrevealedArea = 0;  // the old place
    bool UniqueEntity = true;
    int X = 0;  // the building gets the free place that is nearest to this cell
    int Y = 0;
};

// When this character has been explored, the areas are revealed.
struct RevealCharacter {
    std::string_view Id;
    std::array<int, 2> Areas;
};

// For each area that is revealed but locked, clears its cells, and marks it to be filled from the new layout.
void MigrateMap(engine::Json& level, const AreaLayout& layout);
void MigrateEntities(engine::Json& level, std::span<const EntityMigrationCreateRequest> requests);
// Hides each area that is revealed but locked, unless its character has been explored. With lockExisting, unlocked
// areas are also locked and hidden.
void LockAreas(engine::Json& level, const engine::Json& itemsBook, std::span<const RevealCharacter> characters,
               bool lockExisting = false);

namespace BaseMapReworkMigrationStrategy {
// Like MigrateMap, but an area that is marked already is cleared and marked again.
void MigrateAreas(engine::Json& level, const AreaLayout& layout);
}  // namespace BaseMapReworkMigrationStrategy

}  // namespace game::migration
