/*
 * Prepares the JSON of one level for a new layout. Rebuilding first collects the revealed but
 * locked areas that the layout covers, then removes the entities on their cells and appends the
 * indices to AreasToMigrate. LockAreas works against this: it hides areas and takes them off that
 * list. MigrateEntities leaves the board alone and queues buildings in EntitiesToSpawn, depending
 * on the state of two areas.
 */
#include "migrations/map_rebuild/map_rebuild.h"

#include <algorithm>

#include "engine/log/log.h"
#include "engine/strings/format.h"
#include "migrations/map_rebuild/area_layouts.h"
#include "migrations/old_records.h"

using namespace engine;

namespace game::migration {
namespace {

// A member of another kind, such as null, is replaced too, so callers can use AsList() on the
// result.
Json& ListMadeIfMissing(Json& level, std::string_view member) {
    Json& list = level[member];
    if (!list.IsList()) list = Json::List();
    return list;
}

bool IsRevealedButLocked(const Json& area) { return area.At("IsRevealed").AsBool() && !area.At("IsUnlocked").AsBool(); }

// Also drops the area's first entry in AreasToMigrate, if the level has such a list.
void Hide(Json& level, Json& area) {
    area["IsRevealed"] = false;
    area["IsUnlocked"] = false;
    Json* toMigrate = level.Find("AreasToMigrate");
    if (!toMigrate || !toMigrate->IsList()) return;
    Json::List& listed = toMigrate->AsList();
    if (auto entry = std::ranges::find(listed, area.At("Index")); entry != listed.end()) listed.erase(entry);
}

// Makes sure that AreasToMigrate is a list, and returns only indices that have cells in the
// layout. ClearAndList relies on both.
std::vector<int> AreasToRebuild(Json& level, const AreaLayout& layout) {
    ListMadeIfMissing(level, "AreasToMigrate");
    std::vector<int> indices;
    for (const Json& area : level.At("Areas").AsList()) {
        int index = ToInt(area.At("Index"));
        if (layout.CellsOf(index) && IsRevealedButLocked(area)) indices.push_back(index);
    }
    return indices;
}

void ClearAndList(Json& level, const AreaLayout& layout, int index) {
    level.At("AreasToMigrate").AsList().emplace_back(index);
    // An entity goes if its X and Y equal one of the area's cells. With the cells (3,4) and (3,5),
    // an entity at (3,5) is removed and one at (4,5) stays.
    std::erase_if(level.At("Entities").AsList(), [cells = layout.CellsOf(index)](const Json& entity) {
        return std::ranges::count(*cells, Vector2Int{ToInt(entity.At("X")), ToInt(entity.At("Y"))}) > 0;
    });
}

}  // namespace

void MigrateMap(Json& level, const AreaLayout& layout) {
    for (int index : AreasToRebuild(level, layout)) {
        // For an area that is marked already, the entities stay and the index isn't appended a
        // second time.
        if (Holds(level.At("AreasToMigrate"), index)) {
            LogError(Format(
                "[Migration] AreasToMigrate already contains area {0}. Ignore if multiple migrations running", index));
        } else {
            ClearAndList(level, layout, index);
        }
    }
}

void BaseMapReworkMigrationStrategy::MigrateAreas(Json& level, const AreaLayout& layout) {
    for (int index : AreasToRebuild(level, layout)) ClearAndList(level, layout, index);
}

void MigrateEntities(Json& level, std::span<const EntityMigrationCreateRequest> requests) {
    Json::List& toSpawn = ListMadeIfMissing(level, "EntitiesToSpawn").AsList();
    for (const EntityMigrationCreateRequest& request : requests) {
        const Json* oldArea = FindWith(level.At("Areas"), "Index", request.UnrevealedArea);
        const Json* newArea = FindWith(level.At("Areas"), "Index", request.UnlockedArea);
        // A missing area skips just this request; the following ones are still handled.
        if (!oldArea) {
            LogError(Format("Not found unrevealed (old) area with index {0}", request.UnrevealedArea));
        } else if (!newArea) {
            LogError(Format("Not found unlocked (new) area with index {0}", request.UnlockedArea));
        } else if (newArea->At("IsUnlocked").AsBool() && !oldArea->At("IsRevealed").AsBool()) {
            toSpawn.push_back(Json::Object{
                {"ID", request.ID}, {"RequireUnique", request.UniqueEntity}, {"X", request.X}, {"Y", request.Y}});
        }
    }
}

void LockAreas(Json& level, const Json& itemsBook, std::span<const RevealCharacter> characters, bool lockExisting) {
    for (const RevealCharacter& character : characters) {
        // The areas of an explored character are left as they are, even with lockExisting.
        if (IsExplored(itemsBook, character.Id)) continue;
        for (Json& area : level.At("Areas").AsList()) {
            if (std::ranges::count(character.Areas, ToInt(area.At("Index"))) == 0) continue;
            if (lockExisting || IsRevealedButLocked(area)) Hide(level, area);
        }
    }
}

}  // namespace game::migration
