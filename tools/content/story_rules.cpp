#include <algorithm>
#include <map>
#include <set>

#include "content_checks.h"
#include "engine/strings/format.h"
#include "save/config/world/player_configs.h"
#include "save/config/world/quest_configs.h"

namespace game {

using namespace engine;

namespace {

// Quests of these kinds can be done at any level and at any time, and each step gives experience.
constexpr std::string_view kErrandKinds[] = {"MergeQuest", "SpendEnergyQuest", "UseResourceSourceQuest"};

bool CanAlwaysBeDone(const ErrandQuestConfig& errand) {
    return std::ranges::count(kErrandKinds, errand.Class) > 0 && errand.TargetCount > 0 && errand.ExtraData.empty() &&
           errand.RequiredQuests.empty() && errand.RequiredEntities.empty();
}

}  // namespace

// Errands are given, again and again, whenever the story has no quest to give. So those that are possible from the
// first level on are enough for a map. Of a player's errands, those of the highest level come, so there must be two to
// take turns.
void CheckStory(const ContentSources& sources, Faults& faults) {
    std::set<std::string> storied;
    std::map<std::string, int> firstErrand, lastLevel;  // for each map
    std::map<std::pair<std::string, int>, std::vector<const ErrandQuestConfig*>> errands;
    for (const auto& record : sources.Records) {
        if (const auto* level = dynamic_cast<const PlayerLevelConfig*>(&*record)) {
            lastLevel[level->LevelId] = std::max(lastLevel[level->LevelId], level->Level);
        } else if (const auto* errand = dynamic_cast<const ErrandQuestConfig*>(&*record)) {
            int& first = firstErrand.try_emplace(errand->LevelId, errand->RequiredLevel).first->second;
            first = std::min(first, errand->RequiredLevel);
            errands[{errand->LevelId, errand->RequiredLevel}].push_back(errand);
            if (!CanAlwaysBeDone(*errand))
                faults.push_back(sources.PlaceOf(*record, "Class") +
                                 ": an errand must be possible at any time, and bring experience");
        } else if (const auto* quest = dynamic_cast<const ProgressQuestConfig*>(&*record)) {
            storied.insert(quest->LevelId);
        }
    }
    for (const auto& [level, same] : errands) {
        if (same.size() < 2)
            faults.push_back(
                sources.PlaceOf(*same[0], "RequiredLevel") +
                ": there is no other errand for this level, so the player would get this one over and over");
    }
    for (const std::string& map : storied) {
        const auto errand = firstErrand.find(map);
        const int unserved = errand == firstErrand.end() ? lastLevel[map] : errand->second;
        if (lastLevel[map] > 1 && unserved > 1)
            faults.push_back(
                Format("{0}: below level {1}, whoever has done all that the story asks has nothing that "
                       "brings him on; add an ErrandQuestConfig",
                       map, unserved));
    }
}

}  // namespace game
