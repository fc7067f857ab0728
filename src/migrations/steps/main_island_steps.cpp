/*
 * Changes the main island of an old save in place, as untyped Json. Each step first fetches the
 * level or section it works on and returns false when that is absent. Otherwise it goes through
 * the level's records, adds or adjusts what is needed and returns true. The steps that add a
 * parameter or the harbor leave existing ones alone, so a second run adds nothing.
 */
#include "engine/log/log.h"
#include "engine/strings/format.h"
#include "framework/loggers/i_simple_logger.h"
#include "migrations/old_records.h"
#include "migrations/old_save.h"
#include "migrations/steps/steps.h"

using namespace engine;

namespace game::migration {
namespace {

// Switches an active factory to finished once its time is up. With IsFinished false and TimeLeft
// 12.5 nothing changes; with TimeLeft 0, or with IsFinished already true, IsActive becomes false
// and IsFinished true.
void FinishIfExpired(Json& factory) {
    // All three parameters are checked first because the lookups below are dereferenced without a
    // test. A factory that lacks one is logged and left as it is.
    for (const char* key : {"IsActive", "IsFinished", "TimeLeft"}) {
        if (FindParameter(factory, key)) continue;
        return LogError(Format("Not found '{0}' for entity {1}", key, factory.At("Id").AsText()));
    }
    Json& isActive = *FindParameter(factory, "IsActive");
    Json& isFinished = *FindParameter(factory, "IsFinished");
    if (!isActive.AsBool()) return;
    if (!isFinished.AsBool() && FindParameter(factory, "TimeLeft")->AsDouble() > 0) return;
    isActive = false;
    isFinished = true;
}

}  // namespace

bool AddProductCounts(OldSave& save) {
    constexpr std::string_view kCharacters[] = {"girl_character", "boy_character", "nessie_character",
                                                "bigfoot_character"};
    Json* level = save.Level("MainLevel");
    if (!level) return false;
    for (Json& entity : level->At("Entities").AsList()) {
        if (HasId(entity, kCharacters) && !FindParameter(entity, "ProductCount"))
            AddParameter(entity, "ProductCount", 1);
    }
    return true;
}

bool AddHarbor(OldSave& save) {
    if (!save.Section("GameStates")) return false;
    Json* level = save.FindLevel("MainLevel");
    if (!level) {
        save.Logger().Error("Missing main 'GameState' data");
        return false;
    }
    // Checked before ItemsBook is fetched, so a save that already has its harbor passes without
    // that section.
    if (FindWith(level->At("Entities"), "Id", "Harbor")) return true;
    const Json* itemsBook = save.Section("ItemsBook");
    if (!itemsBook) return false;
    AddEntity(*level, "Harbor", 31, 11, {{"IsOpened", IsExplored(*itemsBook, "HouseGirl")}});
    return true;
}

bool AddProductionSlots(OldSave& save) {
    constexpr std::string_view kHouses[] = {"HouseGirl", "HouseBoy", "HouseNessie", "HouseBigfoot"};
    Json* level = save.Level("MainLevel");
    if (!level) return false;
    for (Json& house : level->At("Entities").AsList()) {
        if (!HasId(house, kHouses) || MemberOrNull(house, "IsActive") != true) continue;
        if (FindParameter(house, "ProductionSlotCount")) continue;
        // One slot more than the rank: Rank 2 gives 3 slots. A house without Rank is logged and
        // skipped, and the step still returns true.
        if (const Json* rank = FindParameter(house, "Rank")) {
            AddParameter(house, "ProductionSlotCount", int64_t{ToInt(*rank)} + 1);
        } else {
            LogError("[Migration] not found Rank for " + house.At("Id").AsText());
        }
    }
    return true;
}

bool FinishExpiredFactories(OldSave& save) {
    constexpr std::string_view kFactories[] = {"girl_generator_factory",      "boy_generator_factory",
                                               "nessie_generator_factory",    "bigfoot_generator_factory",
                                               "jackalope_generator_factory", "frogman_generator_factory",
                                               "product_generator_factory"};
    Json* level = save.Level("MainLevel");
    if (!level) return false;
    for (Json& entity : level->At("Entities").AsList()) {
        if (HasId(entity, kFactories)) FinishIfExpired(entity);
    }
    return true;
}

// Keeps only the Index of each old entry and starts it with empty Rewards. The level is only read,
// so its own list stays there. If the level has no such list, no Obsolete section is written.
bool MoveObsoleteEntities(OldSave& save) {
    const Json* level = save.Level("MainLevel");
    if (!level) return false;
    const Json& oldEntries = MemberOrNull(*level, "ObsoleteEntities");
    if (oldEntries.IsNull()) return true;
    Json::List entries;
    for (const Json& old : oldEntries.AsList()) {
        entries.push_back(
            Json::Object{{"LevelId", "MainLevel"}, {"Index", old.At("Index")}, {"Rewards", Json::List()}});
    }
    save.Set("Obsolete", Json::Object{{"ObsoleteEntities", std::move(entries)}});
    return true;
}

}  // namespace game::migration
