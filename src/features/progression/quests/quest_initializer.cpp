/*
 * Rebuilds the quests from the save during a load, or tries to add the bootcamp quests when there
 * is no quest section. CleanInit first clears what is live and then restores only part of the
 * save. Release clears the quests and disposes the service.
 */
#include "features/progression/quests/quest_initializer.h"

#include "features/progression/quests/quest_service.h"
#include "save/sections/map_level_data_provider.h"

namespace game {

using namespace engine;

Task<> QuestInitializer::Init() {
    _quests.Initialize();
    // Guarded by the initialized mark, so the configs aren't set up again while it stands.
    if (!IsInitialized()) {
        if (_givesQuests) _quests.InitializeConfigs();
        MarkInitialized();
    }
    if (_section.Data) {
        _quests.RestoreQuests(_section.Data->ProgressData.ActiveQuests);
        _quests.RestoreQuests(_section.Data->DailyData.ActiveQuests);
        _quests.RestoreQuests(_section.Data->WeeklyData.ActiveQuests);
        _quests.RestoreQuests(_section.Data->BootcampData.ActiveQuests);
    } else {
        _section.Data.GetOrCreate();
        _quests.TryAddBootcampQuests();
    }
    _quests.InitializeProgressQuests();
    _quests.RestoreBacktraceData();
    _quests.UpdateTimers();
    _quests.UpdateManualQuests();
    co_return;
}

Task<> QuestInitializer::CleanInit() {
    _quests.ClearQuests();  // a failed load may have restored some of them, which would then count twice
    // Without map data, story records can't be matched to a map, as
    // ProgressQuestProcessor::RestoreQuest reads its LevelId; the whole section then starts
    // afresh.
    if (_mapLevel.Data && _section.Data) {
        _section.Data->DailyData = {};
        _section.Data->WeeklyData = {};
        _quests.RestoreQuests(_section.Data->ProgressData.ActiveQuests);
        _quests.RestoreQuests(_section.Data->BootcampData.ActiveQuests);
    } else {
        _section.Data.GetOrCreate() = {};
        _quests.TryAddBootcampQuests();
    }
    _quests.BeforeInitialize();
    _quests.UpdateTimers();
    co_return;
}

Task<> QuestInitializer::Release() {
    _quests.ClearQuests();
    _quests.Dispose();
    co_return;
}

}  // namespace game
