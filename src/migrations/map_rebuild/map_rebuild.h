#pragma once

#include <array>
#include <span>
#include <string_view>

#include "engine/json/json.h"

// What a release that reshapes areas does to the state of a level. These only leave orders in the save: the next set-up
// of the level creates the entities.
namespace game::migration {

class AreaLayout;

// A building for players who have passed its new place but not yet reached its old one.
struct EntityMigrationCreateRequest {
    std::string_view ID;
    int UnlockedArea = 0;    // the new one
    int UnrevealedArea = 0;  // the old one
    bool UniqueEntity = true;
    int X = 0;  // it gets the free place closest to this cell
    int Y = 0;
};

// Exploring the character reveals the areas.
struct RevealCharacter {
    std::string_view Id;
    std::array<int, 2> Areas;
};

// Clears the cells of each area that is revealed but locked, and lists it to be filled from the new layout.
void MigrateMap(engine::Json& level, const AreaLayout& layout);
void MigrateEntities(engine::Json& level, std::span<const EntityMigrationCreateRequest> requests);
// Hides each area that is revealed but locked again, unless its character has been explored. With lockExisting also
// those that are unlocked, which are locked too.
void LockAreas(engine::Json& level, const engine::Json& itemsBook, std::span<const RevealCharacter> characters,
               bool lockExisting = false);

namespace BaseMapReworkMigrationStrategy {
// As MigrateMap, but an area that is listed already is cleared and listed again.
void MigrateAreas(engine::Json& level, const AreaLayout& layout);
}  // namespace BaseMapReworkMigrationStrategy

}  // namespace game::migration
