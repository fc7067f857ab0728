/*
 * Gives the story quests of the current map once their requirements are met, pays them on
 * completion, and falls back to a repeatable errand when nothing else can be done soon. Completing
 * a quest records its id, pays, and calls AddQuests again, so one completion can open the next
 * quests. Quests tied to a completed one are only collected then; AutoCompleteQuests completes
 * them later and decides on an errand afterwards. The lists in the save decide what may be given,
 * while ActiveQuests holds the live objects.
 */
#include "features/progression/quests/processors/progress_quest_processor.h"

#include <algorithm>
#include <ranges>

#include "economy/reward_objects/gifts.h"
#include "features/progression/items_book/item_book_service.h"
#include "features/progression/quests/quest_backtrace.h"
#include "liveops/islands/i_live_ops_islands_service.h"
#include "map/levels/map_level_service.h"
#include "save/config/i_config_manager.h"
#include "save/config/world/quest_configs.h"
#include "save/sections/items_book_data.h"
#include "save/sections/map_level_data_provider.h"
#include "save/sections/news_data.h"
#include "save/sections/player_data.h"
#include "services/analytics/analytics_service.h"
#include "simulation/game_state.h"

namespace game {

using namespace engine;

std::vector<std::shared_ptr<QuestData>>& ProgressQuestProcessor::SavedQuests() const {
    return Ledger.Saved().ProgressData.ActiveQuests;
}

void ProgressQuestProcessor::SetConfigs() {
    _errands = Ledger.Context.Configs.Get<ErrandQuestConfig>();
    _progressQuestConfigs = Ledger.Context.Configs.Get<ProgressQuestConfig>();
    // Errands are taken out, since AddQuests would otherwise give them without the check in
    // AutoCompleteQuests.
    std::erase_if(_progressQuestConfigs,
                  [](const auto* config) { return dynamic_cast<const ErrandQuestConfig*>(config) != nullptr; });
    // Quests with a start dialogue move to the front, so AddQuests gives them first; within both
    // groups the config order stays.
    std::ranges::stable_partition(_progressQuestConfigs,
                                  [](const auto* config) { return !config->StartDialogueId.empty(); });
}

// This may be called again while it runs: a quest can be complete as soon as it is created.
void ProgressQuestProcessor::AddQuests() {
    for (const ProgressQuestConfig* config : _progressQuestConfigs) {
        // Asked anew for each config, since a quest given earlier in this loop may have completed
        // at once and started a nested run that gave later ones.
        if (config->LevelId != Ledger.MapLevel.Data->LevelId || IsFinished(config->Id) || IsGiven(config->Id)) continue;
        if (IsQuestReady(*config)) GiveQuest(config->Id);
    }
    _maySendOnErrand = true;
}

// Land under fog can only be opened after a level-up, so a quest for it isn't counted. One errand at a time is enough,
// even if the player has to wait for it.
bool ProgressQuestProcessor::HasSomethingToDo() const {
    constexpr float kLongWait = 60;  // seconds
    return std::ranges::any_of(ActiveQuests, [](const QuestPtr& quest) {
        const QuestLead lead = quest->Lead();
        // A story quest with a wait of 59 seconds counts, one with 60 doesn't; an errand counts
        // whatever its wait, unless it is under fog.
        return !lead.IsUnderFog() && (lead.Wait < kLongWait || dynamic_cast<const ErrandQuestConfig*>(quest->Config));
    });
}

// Gives the errand for the highest level that he has reached; of several, the one he has done longest ago or never.
void ProgressQuestProcessor::GiveErrand() {
    std::vector<std::string>& finished = Ledger.Saved().ProgressData.FinishedQuestIDs;
    auto isForHim = [this](const ErrandQuestConfig* errand) {
        // IsFinished isn't asked, because errands can be repeated.
        return errand->LevelId == Ledger.MapLevel.Data->LevelId && !IsGiven(errand->Id) && IsQuestReady(*errand);
    };
    auto rank = [&finished](const ErrandQuestConfig* errand) {
        const auto done = std::ranges::find(finished, errand->Id);
        // The smallest pair wins: level 8 gives -8 and beats level 5 with -5. At equal levels, -1
        // for never done beats any index, and a lower index means done longer ago, since completed
        // ids are appended.
        return std::pair(-errand->RequiredLevel, done == finished.end() ? -1 : done - finished.begin());
    };
    auto errands = _errands | std::views::filter(isForHim);
    const auto next = std::ranges::min_element(errands, {}, rank);
    if (next == errands.end()) return;
    const std::string& id = (*next)->Id;
    // Taken out so that completion appends it at the end; an old entry left in place would keep
    // its early rank.
    std::erase(finished, id);
    GiveQuest(id);
}

bool ProgressQuestProcessor::IsFinished(const std::string& id) const {
    return std::ranges::count(Ledger.Saved().ProgressData.FinishedQuestIDs, id) > 0;
}

// Asks the save, because some quests may not be restored yet.
bool ProgressQuestProcessor::IsGiven(const std::string& id) const {
    return std::ranges::any_of(SavedQuests(), [&id](const auto& data) { return data->ID == id; });
}

// Empty requirement lists count as met. Whether the quest is already given, finished or on another
// map isn't checked here.
bool ProgressQuestProcessor::IsQuestReady(const ProgressQuestConfig& config) const {
    auto isInBook = [this](const std::string& id) {
        return _book->GetExploredEntityData([&id](const ExploredEntityData& data) { return data.Id == id; }) != nullptr;
    };
    return Ledger.PlayerLevel() >= config.RequiredLevel &&
           std::ranges::all_of(config.RequiredQuests, [this](const std::string& id) { return IsFinished(id); }) &&
           std::ranges::all_of(config.RequiredEntities, isInBook);
}

// Drops a record that is already finished, and leaves one without a config or for another map
// untouched in the save.
void ProgressQuestProcessor::RestoreQuest(std::shared_ptr<QuestData> data) {
    if (data->Status == QuestStatus::Finished) {
        std::erase(SavedQuests(), data);
        return;
    }
    const auto* config = Ledger.Context.Configs.Get<ProgressQuestConfig>(data->ID);
    if (config && config->LevelId == Ledger.MapLevel.Data->LevelId) QuestProcessor::RestoreQuest(std::move(data));
}

void ProgressQuestProcessor::OnQuestCreation(const QuestPtr& quest) {
    QuestProcessor::OnQuestCreation(quest);
    Report(*quest->Config, false);
}

void ProgressQuestProcessor::OnQuestRestoration(const QuestPtr& quest) {
    // Initialize may have completed the quest already, and then OnQuestCompletion has removed its
    // record.
    if (!quest->IsFinished()) QuestProcessor::OnQuestRestoration(quest);
}

void ProgressQuestProcessor::OnQuestCompletion(const QuestPtr& quest) {
    quest->OnRemove();
    std::erase(SavedQuests(), quest->Data);
    // Must be in the list before OnQuestPostCompletion calls AddQuests, or quests that require
    // this one would not be given.
    Ledger.Saved().ProgressData.FinishedQuestIDs.push_back(quest->Config->Id);
    _news.Data.GetOrCreate().Add(NewsKind::Quest, quest->Config->Id, Ledger.MapLevel.Data->LevelId);
    ++_player.Data->ProgressiveQuestsCompletedCount;
    Report(*quest->Config, true);
}

void ProgressQuestProcessor::OnQuestPostCompletion(const QuestPtr& quest) {
    ShowGift(Ledger.Context.State, ReceiveReward(quest));
    AddQuests();
    std::erase(ActiveQuests, quest);
    _completedQuests.push_back(quest->Config->Id);
    for (const QuestPtr& other : ActiveQuests) {
        auto* config = dynamic_cast<const ProgressQuestConfig*>(other->Config);
        // Compared with all ids since the last AutoCompleteQuests, so a quest may be collected
        // twice; CompleteTiedQuests skips the second entry, because the quest has left
        // ActiveQuests by then.
        if (config && std::ranges::count(_completedQuests, config->InstantCompleteQuestId) > 0)
            _questsToAutoComplete.push_back(other);
    }
}

void ProgressQuestProcessor::AutoCompleteQuests() {
    // Goes first, because its completions call AddQuests, which sets the flag read next. The flag
    // is cleared before GiveErrand, so a request made during that call lasts until the next one.
    CompleteTiedQuests();
    if (std::exchange(_maySendOnErrand, false) && !HasSomethingToDo()) GiveErrand();
}

void ProgressQuestProcessor::CompleteTiedQuests() {
    if (_completedQuests.empty()) return;
    // By index, because completing a quest may add more. A quest that was released by a travel is skipped.
    for (size_t i = 0; i < _questsToAutoComplete.size(); ++i) {
        // If B is tied to A and C to B, completing B at index 0 appends C, which the same loop
        // completes at index 1. An expired pointer locks to null, which isn't in ActiveQuests.
        QuestPtr quest = _questsToAutoComplete[i].lock();
        if (std::ranges::count(ActiveQuests, quest) > 0) CompleteQuest(quest);
    }
    _questsToAutoComplete.clear();
    _completedQuests.clear();
    DropFinishedQuests();
}

// Removes quests that were complete before they were added to the lists.
void ProgressQuestProcessor::DropFinishedQuests() {
    std::erase_if(ActiveQuests, [](const QuestPtr& quest) { return quest->IsFinished(); });
    if (std::erase_if(SavedQuests(), [](const auto& data) { return data->Status == QuestStatus::Finished; }) > 0)
        Ledger.Context.State.IsDirty = true;
}

void ProgressQuestProcessor::Report(const QuestConfig& config, bool isComplete) const {
    AnalyticsService& analytics = *Ledger.Analytics;
    analytics.SendOrders("progression", isComplete ? "complete" : "receive", std::span(&config.ExtraData, 1),
                         std::span(&config.TargetCount, 1), config.ResourceIDs, config.ResourceValues, config.Id,
                         config.Class);
    if (_mapLevels->GetLevelType() != MapLevelType::LiveOpsIsland) return;
    DateTime launch = _islands->GetActiveStartTime();
    if (isComplete) {
        analytics.SendIslandQuestEvent(config.Id, "complete", config.ResourceIDs, config.ResourceValues, launch);
    } else {
        // No resources are listed at the start, as nothing has been paid yet.
        analytics.SendIslandQuestEvent(config.Id, "start", {}, {}, launch);
    }
}

void ProgressQuestProcessor::RestoreBacktraceData() {
    for (QuestBacktrace& backtracer : _backtracers) backtracer.RestoreData();
}

void ProgressQuestProcessor::SetBacktraceState(bool isActive) {
    for (QuestBacktrace& backtracer : _backtracers) isActive ? backtracer.Activate() : backtracer.Deactivate();
}

void ProgressQuestProcessor::BacktrackProgress() {
    // A copy, because Process may complete a quest, which changes ActiveQuests.
    const QuestList quests = ActiveQuests;
    // Newest first: the first quest that a backtracer serves gets the record, which Process then
    // clears.
    for (const QuestPtr& quest : quests | std::views::reverse) {
        for (QuestBacktrace& backtracer : _backtracers) {
            if (backtracer.Serves(*quest)) backtracer.Process(*quest);
        }
    }
}

}  // namespace game
