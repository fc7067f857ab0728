#include "liveops/islands/expeditions/expedition_commands.h"

#include <algorithm>
#include <string_view>

#include "engine/log/log.h"
#include "engine/records/define.h"
#include "liveops/islands/live_ops_islands_service.h"
#include "tutorial/i_tutorial_controller.h"

DEFINE_RECORD(game::AddExpeditionCommand)
DEFINE_RECORD(game::SetIslandWasPlayedCommand)
DEFINE_RECORD(game::SetIslandUseAlternativeMainRewardCommand)
DEFINE_RECORD(game::AddIslandExploredMainChainEntityCommand)
DEFINE_RECORD(game::ShowFlagReachedCommand)
DEFINE_RECORD(game::ShowFinalRewardCollectedCommand)
DEFINE_RECORD(game::ExpeditionFlagReachedCommand)
DEFINE_RECORD(game::ExpeditionCompletedCommand)
DEFINE_RECORD(game::StartLiveOpsIslandTutorialCommand)

namespace game {

using namespace engine;

namespace {

constexpr std::string_view kStartAtHome = "T_LO_I_S";
constexpr std::string_view kLessonsOnTheIsland[] = {"LOI_T_1", "LOI_T_3", "LOI_T_4", "LOI_T_5_0", "LOI_T_5", "LOI_T_6"};

VisualData* FindShown(ExpeditionsData& data, const std::string& id) {
    if (VisualData* shown = data.FindVisualData(id)) return shown;
    LogError("Visual data for expedition " + id + " not found.");
    return nullptr;
}

// Logs an error and returns null when no event island runs.
ExpeditionData* ActiveRecord(ExpeditionsDataProvider& section, const LiveOpsIslandsService& islands,
                             const char* fault) {
    const ExpeditionConfig* active = islands.ActiveExpedition();
    if (!active) LogError(fault);
    return active ? section.Data->Find(active->Id) : nullptr;
}

}  // namespace

void AddExpeditionCommand::Apply(ExpeditionsData& data) const {
    data.Expeditions.push_back({.ID = Id});
    data.VisualData.push_back({.ID = Id});
}

void SetIslandWasPlayedCommand::Apply(ExpeditionsData& data) const {
    if (ExpeditionData* record = data.Find(Id)) record->WasPlayed = true;
}

void SetIslandUseAlternativeMainRewardCommand::Apply(ExpeditionsData& data) const {
    if (ExpeditionData* record = data.Find(Id)) record->UseAlternativeMainReward = true;
}

void AddIslandExploredMainChainEntityCommand::Apply(ExpeditionsData& data) const {
    ExpeditionData* record = data.Find(ExpeditionID);
    if (record && !std::ranges::count(record->ExploredMainEntities, EntityID))
        record->ExploredMainEntities.push_back(EntityID);
}

void ShowFlagReachedCommand::Apply(ExpeditionsData& data) const {
    if (VisualData* shown = FindShown(data, ExpeditionId)) shown->FlagReached = true;
}

void ShowFinalRewardCollectedCommand::Apply(ExpeditionsData& data) const {
    if (VisualData* shown = FindShown(data, ExpeditionId)) shown->IsCompleted = true;
}

Task<> ExpeditionFlagReachedCommandHandler::Process(ExpeditionFlagReachedCommand&, const CommandContext&) {
    constexpr const char* kFault = "[LiveOps Islands] flag reached with no active processors";
    if (ExpeditionData* record = ActiveRecord(_section, *_islands, kFault)) record->FlagReached = true;
    return DoneTask();
}

Task<> ExpeditionCompletedCommandHandler::Process(ExpeditionCompletedCommand&, const CommandContext&) {
    constexpr const char* kFault = "[LiveOps Islands] expedition completed with no active processors";
    if (ExpeditionData* record = ActiveRecord(_section, *_islands, kFault)) record->IsCompleted = true;
    return DoneTask();
}

Task<> StartLiveOpsIslandTutorialCommandHandler::Process(StartLiveOpsIslandTutorialCommand&, const CommandContext&) {
    _tutorials->ResetTutorial(kStartAtHome);
    for (std::string_view lesson : kLessonsOnTheIsland) _tutorials->ResetTutorial(lesson);
    _tutorials->StartTutorial(kStartAtHome);
    return DoneTask();
}

}  // namespace game
