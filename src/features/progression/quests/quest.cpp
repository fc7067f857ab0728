/*
 * Counts a quest's progress from game events and finds the next step to show the player.
 * Initialize sets the target, subscribes, and completes a quest that is already at its goal.
 * AddProgress and RemoveProgress keep the count between 0 and Target, and reaching Target hands
 * the quest to QuestService for completion.
 */
#include "features/progression/quests/quest.h"

#include <algorithm>
#include <utility>

#include "board/merging/merge.h"
#include "features/progression/quests/i_quest_guide.h"
#include "features/progression/quests/kinds/quest_extensions.h"
#include "features/progression/quests/quest_service.h"
#include "features/progression/quests/ways/way_finder.h"
#include "framework/events/catalogue/board_events.h"
#include "save/config/world/quest_configs.h"
#include "simulation/game_state.h"

namespace game {

using namespace engine;

namespace {

// Progress may change outside a command, so the save must be asked for.
void SetProgress(QuestData& data, int progress, GameState& state) {
    if (std::exchange(data.Progress, progress) != progress) state.IsDirty = true;
}

}  // namespace

// With Target 5 and a saved progress of 8, AddProgress(1) adds min(1, -3), which brings the count
// down to 5 and completes the quest. Target must be above 0, or a quest without a target would
// complete at once, as 0 >= 0.
void Quest::Initialize() {
    SetTarget();
    Subscribe();
    // The saved progress may have come from a time when the config asked for more.
    if (!IsFinished() && Target > 0 && Progress() >= Target) AddProgress(1);
}

void Quest::SetTarget() { Target = Config->TargetCount; }

void Quest::AddProgress(int amount) {
    if (amount <= 0) return;
    QuestPtr self = shared_from_this();  // completing the quest may remove it from the list that holds it
    // At 3 of 5, adding 4 is cut to 2.
    SetProgress(*Data, std::max(0, Data->Progress + std::min(amount, Target - Data->Progress)), Context.State);
    if (Data->Progress == Target) Context.Quests->CompleteQuest(self);
    // Raised after completion, so listeners already see the finished status.
    ProgressChanged();
}

void Quest::RemoveProgress(int amount) {
    if (Data->Progress <= 0 || Data->Status != QuestStatus::InProgress) return;
    SetProgress(*Data, std::max(0, std::min(Data->Progress - amount, Target)), Context.State);
    ProgressChanged();
}

void Quest::ListenToMerges(std::function<int(const Entities&)> count) {
    Listen<MergeEvent>([this, count = std::move(count)](const Merge& merge) {
        merge.UntilUndone(*this, [&](const Entities& created) {
            const int progress = count(created);
            AddProgress(progress);
            return progress;
        });
    });
}

void Quest::FindTarget() const {
    // Holds the quest weakly, so that this function doesn't keep a removed quest alive; a gone or
    // finished quest yields an empty lead.
    auto next = [self = weak_from_this()] {
        const auto quest = self.lock();
        return quest && !quest->IsFinished() ? quest->Lead() : QuestLead();
    };
    Context.Guide->Follow(Lead(), next);
    Context.Quests->LookForErrand();
}

QuestLead Quest::Lead() const {
    // Something on the board with an endless wait is passed over for a way to get a new item.
    if (QuestLead atHand = AtHand(); atHand && atHand.Wait < QuestLead::kEndless) return atHand;
    return Context.Ways->To([this](const GameEntityConfig& item) { return IsAbout(item); });
}

std::string Quest::TextFor(const QuestLead&) const { return Config->Description; }

QuestLead Quest::AtHand() const {
    return Context.Ways->ToUse(
        [this](const GameEntity& thing) { return thing.IsActive && IsAbout(*thing.Config) && !IsUsedUp(thing); });
}

}  // namespace game
