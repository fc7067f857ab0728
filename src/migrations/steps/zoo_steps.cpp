/*
 * Cleans up the animals, chests, boosters and aviaries of the zoo and one totem of the stable. The
 * steps get an island's entity list from IslandEntities, which returns null after a failed lookup,
 * and the step then returns false. Entities are edited in place, and their settings are reached
 * through the Parameters list. Rewards are stored there as encoded text, so ids have to be changed
 * inside that text as well. Only MoveZooBoosters also touches the main island and the analytics.
 */
#include <algorithm>

#include "engine/strings/format.h"
#include "engine/strings/strings.h"
#include "framework/loggers/i_simple_logger.h"
#include "migrations/old_records.h"
#include "migrations/old_save.h"
#include "migrations/steps/steps.h"
#include "save/entities/serialization_utils.h"

using namespace engine;

namespace game::migration {
namespace {

constexpr std::string_view kRetiredAnimals[] = {"animal11_1", "animal11_2", "animal11_3", "animal11_4",
                                                "animal11_5", "animal11_6", "animal11_7", "animal11_8"};

// Each id is counted separately: free_energy_1 and free_energy_2 give two rewards, not one.
constexpr std::string_view kZooBoosters[] = {"character_production_1",
                                             "character_production_2",
                                             "character_production_3",
                                             "CharacterProductionBooster",
                                             "free_energy_1",
                                             "free_energy_2",
                                             "free_energy_3",
                                             "FreeEnergyBooster",
                                             "product_source_booster_1",
                                             "product_source_booster_2",
                                             "product_source_booster_3",
                                             "ProductSourceCooldownBooster",
                                             "booster_chest_1",
                                             "booster_chest_2",
                                             "booster_chest_3"};

// The log messages name the zoo, even for the stable.
Json::List* IslandEntities(OldSave& save, std::string_view levelId = "ZooLevel") {
    if (!save.Section("GameStates")) return nullptr;
    Json* level = save.FindLevel(levelId);
    if (!level) {
        save.LogMissing("ZooLevel");
        return nullptr;
    }
    if (MemberOrNull(*level, "Entities").IsNull()) {
        save.Logger().Error("Missing 'Entities' data from ZooLevel");
        return nullptr;
    }
    return &level->At("Entities").AsList();
}

// False for an absent, null or empty list, so callers can go on to read Parameters without a
// further test.
bool HasParameters(const Json& entity) {
    const Json& parameters = MemberOrNull(entity, "Parameters");
    return !parameters.IsNull() && !parameters.AsList().empty();
}

// The values of all parameters with the key.
std::vector<Json*> FindParameters(Json& entity, std::string_view key) {
    // The pointers lead into the entity, so they are valid only until its Parameters list changes.
    std::vector<Json*> values;
    if (!HasParameters(entity)) return values;
    for (Json& parameter : entity.At("Parameters").AsList()) {
        if (MemberOrNull(parameter, "Key") == key) values.push_back(&parameter["Value"]);
    }
    return values;
}

// Returns one reward entry for each id, in the order in which they are found from the end.
Json TakeBoosters(Json::List& entities) {
    Json rewards = Json::List();
    // The check comes before the decrement, so the unsigned index never runs below 0. For
    // free_energy_1, booster_chest_1, free_energy_1 the result is free_energy_1 with Amount 2,
    // then booster_chest_1 with Amount 1.
    for (size_t i = entities.size(); i-- > 0;) {
        const Json& entity = entities[i];
        if (!HasId(entity, kZooBoosters)) continue;
        if (Json* entry = FindWith(rewards, "ResourceID", entity.At("Id"))) {
            entry->At("Amount") = entry->At("Amount").AsInteger() + 1;
        } else {
            rewards.AsList().push_back(Json::Object{{"ResourceID", entity.At("Id")}, {"Amount", 1}});
        }
    }
    // Erased only after counting, because the loop above still reads the ids from the list.
    std::erase_if(entities, [](const Json& entity) { return HasId(entity, kZooBoosters); });
    return rewards;
}

}  // namespace

// Works in two passes: first the animals themselves go, then the remaining entities lose any
// reward that would still hand one out.
bool RemoveRetiredAnimals(OldSave& save) {
    Json::List* entities = IslandEntities(save);
    if (!entities) return false;
    std::erase_if(*entities, [](const Json& entity) { return HasId(entity, kRetiredAnimals); });
    for (Json& entity : *entities) {
        Json* text = HasParameters(entity) ? FindParameter(entity, "Rewards") : nullptr;
        if (!text) continue;
        // A null text is decoded like an empty one, because AsText is meant for text.
        RewardEntries rewards = RewardEntriesDecode(text->IsNull() ? "" : text->AsText());
        std::erase_if(rewards, [](const RewardEntry& entry) { return IsOneOf(entry.ResourceID, kRetiredAnimals); });
        *text = RewardEntriesEncode(rewards);
    }
    return true;
}

SaveChange RenameZooChest(std::string oldId, std::string newId) {
    // The ids are captured by value, since the returned step runs after this call has ended.
    return [=](OldSave& save) {
        Json::List* entities = IslandEntities(save);
        if (!entities) return false;
        for (Json& entity : *entities) {
            if (MemberOrNull(entity, "Id") == oldId) entity["Id"] = newId;
            for (Json* text : FindParameters(entity, "Rewards")) {
                // Works on the encoded text without decoding it, so the rest of the reward entry
                // keeps its form.
                if (!text->IsNull()) *text = Replaced(text->AsText(), oldId, newId);
            }
        }
        return true;
    };
}

// The boosters come to the main island in a flying saucer.
bool MoveZooBoosters(OldSave& save) {
    Json* main = save.Level("MainLevel");
    // The zoo is asked for only if the main island exists, so no boosters are taken without a
    // place to bring them.
    Json::List* entities = main ? IslandEntities(save) : nullptr;
    if (!entities) return false;
    Json rewards = TakeBoosters(*entities);
    // Nothing to bring: the step is done, and RewardObjects isn't required.
    if (rewards.AsList().empty()) return true;
    if (MemberOrNull(*main, "RewardObjects").IsNull()) {
        save.Logger().Error("Missing 'RewardObjects' data from MainLevel");
        return false;
    }
    // The same index identifies the saucer and its analytics entry: index 17 is stored under the
    // key "17".
    int index = TakeIndex(*main, "RewardObjectIndex");
    Json saucer = Json::Object{{"Index", index}, {"Rewards", rewards}, {"ViewType", 1}, {"X", 60.0}, {"Y", -14.0}};
    main->At("RewardObjects").AsList().push_back(std::move(saucer));
    // The analytics are optional; without the section the saucer still arrives.
    if (Json* analytics = save.Section("analytics_data")) {
        analytics->At("RewardSources")[ToText(index)] =
            Json::Object{{"Action", "Migration35"}, {"Source", "Migration35"}};
    }
    return true;
}

// Gives Aviary1 to Aviary16 an AvailableUsesCount of -1. Every existing value is overwritten, and
// an aviary that has other parameters but not this one gets it added. Aviaries without any
// parameters are skipped.
bool RepairAviaries(OldSave& save) {
    constexpr int kAviariesCount = 16;
    Json::List* entities = IslandEntities(save);
    if (!entities) return false;
    Json aviaries = Json::List();
    for (int number = 1; number <= kAviariesCount; ++number) aviaries.AsList().push_back(Format("Aviary{0}", number));
    for (Json& entity : *entities) {
        if (!Holds(aviaries, MemberOrNull(entity, "Id")) || !HasParameters(entity)) continue;
        std::vector<Json*> counts = FindParameters(entity, "AvailableUsesCount");
        for (Json* count : counts) *count = -1;
        // Added only when no pointers were collected, so growing the list can't invalidate one
        // that is in use.
        if (counts.empty()) AddParameter(entity, "AvailableUsesCount", -1);
    }
    return true;
}

bool LowerStableTotem(OldSave& save) {
    Json::List* entities = IslandEntities(save, "StableLevel");
    if (!entities) return false;
    for (Json& entity : *entities) {
        if (MemberOrNull(entity, "Id") != "island_1_totem_2") continue;
        for (Json* level : FindParameters(entity, "Level")) {
            // Only level 5 is lowered. Levels 1 to 4 stay, so a second run changes nothing.
            if (*level == 5) *level = 4;
        }
    }
    return true;
}

}  // namespace game::migration
