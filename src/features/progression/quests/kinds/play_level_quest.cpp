/*
 * Counts loads of maps, and keeps a record of loads from which a quest can be credited afterwards.
 * While the backtrace is active, it appends the id of each loaded map to its list and to the saved
 * data. Credit then turns that record into progress and clears both.
 */
#include "features/progression/quests/kinds/play_level_quest.h"

#include <algorithm>
#include <utility>

#include "engine/log/log.h"
#include "features/progression/quests/kinds/quest_extensions.h"
#include "features/progression/quests/kinds/quest_kind.h"
#include "framework/events/catalogue/map_events.h"
#include "framework/utils/random_choice.h"
#include "save/constants.h"

namespace game {

using namespace engine;

QUEST_KIND(PlayLevelQuest)

void PlayLevelQuest::Subscribe() {
    MapIds = GetIDs(*Config);
    Listen<LevelLoadedEvent>([this](const std::string& levelId) { AddProgress(ContainsOrEmpty(MapIds, levelId)); });
}

QuestLead PlayLevelQuest::AtHand() const {
    // Without a list there is no map to pick, so the lead is the zoo help.
    const std::string* mapId = PickAny(MapIds);
    if (!mapId || *mapId == Constants::kZooMap) return QuestHelp::Zoo;
    LogError("Not found tutorial for map " + *mapId);
    return {};
}

void PlayLevelQuestBacktrace::Activate() {
    // No quest asks for more visits. Until one is given, each start of the game would add to the save.
    constexpr int kMostVisits = 100;
    auto record = [this](const std::string& levelId) {
        // The limit is per map: after 100 visits to one map, visits to others are still recorded.
        if (levelId.empty() || std::ranges::count(_loadedLevels, levelId) >= kMostVisits) return;
        _loadedLevels.push_back(levelId);
        AddData(levelId);
    };
    _events.Get<LevelLoadedEvent>().Subscribe(record).AddTo(_subscriptions);
}

void PlayLevelQuestBacktrace::Restore(const std::vector<std::string>& saved) {
    _loadedLevels.insert(_loadedLevels.end(), saved.begin(), saved.end());
}

void PlayLevelQuestBacktrace::Credit(PlayLevelQuest& quest) {
    if (_loadedLevels.empty()) return;  // the first load comes before RestoreData
    // The list is emptied before the loop, so a load recorded during AddProgress can't upset the
    // iteration.
    for (const std::string& levelId : std::exchange(_loadedLevels, {}))
        quest.AddProgress(std::ranges::count(quest.MapIds, levelId) > 0);
    ClearData();
}

}  // namespace game
