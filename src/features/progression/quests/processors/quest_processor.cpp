/*
 * Creates, restores, starts, completes and pays quests, and leaves what differs between processors
 * to virtual hooks. A new quest goes through Give, which attaches a fresh record, lets the quest
 * start counting, and then has it stored and enlisted; a restored one keeps its record from the
 * save. Because counting may complete a quest at once, CompleteQuest and its hooks can run before
 * the creation hook.
 */
#include "features/progression/quests/processors/quest_processor.h"

#include <algorithm>
#include <utility>

#include "economy/commands/add_rewards_command.h"
#include "engine/log/log.h"
#include "engine/strings/format.h"
#include "features/progression/quests/kinds/final_quests.h"
#include "features/progression/quests/kinds/quest_kind.h"
#include "framework/events/catalogue/quest_events.h"
#include "save/config/i_config_manager.h"
#include "save/config/world/quest_configs.h"
#include "services/analytics/analytics_extensions.h"
#include "simulation/game_state.h"

namespace game {

using namespace engine;

QuestPtr QuestProcessor::GetQuest(std::string_view id) const {
    auto found = std::ranges::find_if(ActiveQuests, [id](const QuestPtr& quest) { return quest->Config->Id == id; });
    return found == ActiveQuests.end() ? nullptr : *found;
}

QuestPtr QuestProcessor::CreateQuestInstance(const std::string& id) const {
    const auto* config = Ledger.Context.Configs.Get<QuestConfig>(id);
    if (!config) {
        LogError("Config for quest " + id + " not found");
        return nullptr;
    }
    return CreateQuestInstance(*config);
}

// The quest has no Data yet, so its progress and status can't be read until Give or RestoreQuest
// sets it. It keeps a bare pointer to the config, which must outlive it.
QuestPtr QuestProcessor::CreateQuestInstance(const QuestConfig& config) const {
    const QuestKind* kind = FindQuestKind(config.Class);
    if (!kind) {
        LogError("Class " + config.Class + " not found in project. Quest id " + config.Id);
        return nullptr;
    }
    QuestPtr quest = kind->Create(Ledger.Context);
    quest->Config = &config;
    return quest;
}

QuestPtr QuestProcessor::CreateQuest(const std::string& id) {
    QuestPtr quest = CreateQuestInstance(id);
    if (quest) {
        Give(quest);
    } else {
        LogError(Format("Can't create quest with ID {0} of type {1}", id, _type));
    }
    return quest;
}

QuestPtr QuestProcessor::CreateTemporaryQuest(std::unique_ptr<const QuestConfig> config) {
    // Kept as long as the processor, since the quest only points to it. The config stays at its
    // address when the vector grows, as each is allocated on its own.
    QuestPtr quest = CreateQuestInstance(*_temporaryConfigs.emplace_back(std::move(config)));
    if (!quest) return nullptr;
    Give(quest);
    std::erase(SavedQuests(), quest->Data);
    return quest;
}

void QuestProcessor::Give(const QuestPtr& quest) {
    quest->Data = std::make_shared<QuestData>();
    quest->Data->ID = quest->Config->Id;
    quest->Data->Type = _type;
    // Needs Data, and may finish the quest before it is in either list.
    quest->Initialize();
    OnQuestCreation(quest);
    Announce(*quest);
}

void QuestProcessor::RestoreQuest(std::shared_ptr<QuestData> data) {
    QuestPtr quest = CreateQuestInstance(data->ID);
    if (!quest) return LogError(Format("Can't restore quest with ID {0} of type {1}", data->ID, data->Type));
    quest->Data = std::move(data);
    quest->Initialize();
    OnQuestRestoration(quest);
}

void QuestProcessor::OnQuestCreation(const QuestPtr& quest) {
    SavedQuests().push_back(quest->Data);
    Enlist(quest);
}

void QuestProcessor::OnQuestRestoration(const QuestPtr& quest) { Enlist(quest); }

void QuestProcessor::Enlist(const QuestPtr& quest) {
    ActiveQuests.push_back(quest);
    if (auto* finalQuest = dynamic_cast<FinalQuest*>(quest.get())) finalQuest->CatchUp();
}

void QuestProcessor::StartQuest(QuestPtr quest) {
    if (!quest) return LogError("Can't start null quest");
    // Leaves a quest alone that was completed while being created, so it doesn't go back to
    // InProgress.
    if (quest->Data->Status != QuestStatus::Idle) return;
    quest->Data->Status = QuestStatus::InProgress;
    Announce(*quest);
}

void QuestProcessor::CompleteQuest(QuestPtr quest) {
    if (!quest) return LogError("Can't complete null quest");
    if (quest->IsFinished()) return;
    // Set before the hooks, so a nested call for the same quest returns above. The parameter is a
    // copy of the pointer, which keeps the quest alive while a hook takes it from ActiveQuests.
    quest->Data->Status = QuestStatus::Finished;
    OnQuestCompletion(quest);
    Announce(*quest);
    OnQuestPostCompletion(quest);
}

std::shared_ptr<RewardObject> QuestProcessor::ReceiveReward(QuestPtr quest) {
    if (!quest) {
        LogError("Can't receive reward null quest");
        return nullptr;
    }
    // Set before the grant, so HasRewardWaiting is already false for whatever the grant sets off.
    quest->Data->RewardReceived = true;
    CurrencyEventData analytics{.IsAdded = true,
                                .ItemId = quest->Data->ID,
                                .Action = std::string(AnalyticsExtensions::GetQuestTypeValue(quest->Data->Type)),
                                .Source = "quests_popup"};
    auto gift = Ledger.Grant({quest->Config->ResourceIDs, quest->Config->ResourceValues, std::move(analytics)});
    OnQuestRewardClaim(quest);
    Announce(*quest);
    return gift;
}

void QuestProcessor::ReleaseQuests() {
    // The list is emptied first, so code run by OnRemove finds no active quests; the exchanged
    // list keeps them alive through the loop.
    for (const QuestPtr& quest : std::exchange(ActiveQuests, {})) quest->OnRemove();
}

void QuestProcessor::Announce(Quest& quest) const {
    Ledger.Context.State.IsDirty = true;
    Ledger.Context.Events.Trigger<QuestStatusChangedEvent>(quest);
}

}  // namespace game
