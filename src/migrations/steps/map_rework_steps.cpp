/*
 * Moves the main island of an old save to the reworked maps and brings in the buildings of later
 * characters. The layouts and tables say what changes, while MigrateMap, MigrateEntities and
 * LockAreas apply them to the level. The steps build on each other's map, so they have to run in
 * the order of the reworks.
 */
#include "migrations/map_rebuild/area_layouts.h"
#include "migrations/map_rebuild/map_rebuild.h"
#include "migrations/old_records.h"
#include "migrations/old_save.h"
#include "migrations/steps/steps.h"

using namespace engine;

namespace game::migration {
namespace {

// The first number of a row matches the areas in kRevealCharacters: the nessie rows have 9 and 10,
// and nessie_character has the areas 9 and 10. Change both tables together.
constexpr EntityMigrationCreateRequest kCharacterBuildings[] = {
    {"boy_generator_factory", 7, 8},         {"HouseBoy", 8, 9},
    {"nessie_generator_factory", 9, 10},     {"HouseNessie", 10, 11},
    {"bigfoot_generator_factory", 11, 13},   {"HouseBigfoot", 12, 14},
    {"jackalope_generator_factory", 13, 15}, {"HouseJackalope", 14, 16},
    {"frogman_generator_factory", 15, 17},   {"HouseFrogman", 16, 18},
    {"gnomes_generator_factory", 17, 19},    {"HouseGnomes", 18, 20},
};

// There is no character "fake", so these areas are always hidden again.
constexpr RevealCharacter kRevealCharacters[] = {
    {"nessie_character", {9, 10}},   {"bigfoot_character", {11, 12}}, {"jackalope_character", {13, 14}},
    {"frogman_character", {15, 16}}, {"gnomes_character", {17, 18}},  {"fake", {19, 20}},
};

constexpr EntityMigrationCreateRequest kLeprechaunBuildings[] = {
    {"leprechaun_generator_factory", 19, 99, true, 14, 44},
    {"HouseLeprechaun", 20, 99, true, 9, 30},
};

// These are the two areas that the "fake" row above covers in the second rework.
constexpr RevealCharacter kLeprechaunAreas[] = {{"leprechaun_character", {19, 20}}};

// Also removes the workers and updatables that were connected to it.
void RemoveFactory(Json& level) {
    auto isFactory = [](const Json& entity) { return MemberOrNull(entity, "Id") == "product_generator_factory"; };
    Json::List& entities = level.At("Entities").AsList();
    // The bound records are found through the factory's Index, so they must go while the factory
    // is still in the list. The factory itself is erased after the loop, since erasing from the
    // list being walked would break the iteration.
    for (const Json& entity : entities) {
        if (!isFactory(entity)) continue;
        auto isBound = [&](const Json& record) { return MemberOrNull(record, "EntityIndex") == entity.At("Index"); };
        std::erase_if(level.At("Workers").AsList(), isBound);
        std::erase_if(level.At("Updatables").AsList(), isBound);
    }
    std::erase_if(entities, isFactory);
}

}  // namespace

bool FirstMapRework(OldSave& save) {
    Json* level = save.Level("MainLevel");
    if (level) MigrateMap(*level, FirstReworkLayout());
    return level != nullptr;
}

bool SecondMapRework(OldSave& save) {
    Json* level = save.Level("MainLevel");
    if (!level) return false;
    MigrateMap(*level, SecondReworkLayout());
    RemoveFactory(*level);
    // Runs on the new map, after the old factory is gone. A missing ItemsBook only skips the
    // locking below; the step still returns true.
    MigrateEntities(*level, kCharacterBuildings);
    if (const Json* itemsBook = save.Section("ItemsBook")) LockAreas(*level, *itemsBook, kRevealCharacters);
    return true;
}

bool ThirdMapRework(OldSave& save) {
    Json* level = save.Level("MainLevel");
    if (level) MigrateMap(*level, ThirdReworkLayout());
    return level != nullptr;
}

bool AddLeprechaun(OldSave& save) {
    Json* level = save.Level("MainLevel");
    if (!level) return false;
    MigrateEntities(*level, kLeprechaunBuildings);
    const Json* itemsBook = save.Section("ItemsBook");
    if (itemsBook) LockAreas(*level, *itemsBook, kLeprechaunAreas);
    // Unlike in SecondMapRework, a missing ItemsBook makes the result false, although the
    // buildings have been handled by then.
    return itemsBook != nullptr;
}

}  // namespace game::migration
