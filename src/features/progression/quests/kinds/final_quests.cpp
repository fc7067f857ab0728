/*
 * Measures how much of a set of quests is finished; each subclass supplies the list to search and
 * the test for belonging to the set. SetTarget takes the size of the set as the target, so the
 * other quests must be in the list before it runs. From then on status events add one at a time,
 * and CatchUp adds what was finished earlier.
 */
#include "features/progression/quests/kinds/final_quests.h"

#include <algorithm>

#include "engine/strings/strings.h"
#include "features/progression/quests/kinds/quest_extensions.h"
#include "features/progression/quests/kinds/quest_kind.h"
#include "features/progression/quests/quest_service.h"
#include "framework/events/catalogue/quest_events.h"
#include "save/config/world/quest_configs.h"

namespace game {

using namespace engine;

QUEST_KIND(CompleteDailysQuest)
QUEST_KIND(CompleteBootcampQuest)

void FinalQuest::SetTarget() {
    auto isInSet = [this](const QuestPtr& quest) { return IsInSet(*quest); };
    Target = static_cast<int>(std::ranges::count_if(Siblings(), isInSet));
}

QuestLead FinalQuest::AtHand() const {
    // Leaves itself out, as it may pass its own set's test and would then lead to itself.
    return LeadOfFirstOpen(Siblings(), [this](const Quest& quest) { return &quest != this && IsInSet(quest); });
}

void FinalQuest::Subscribe() {
    // A quest that is claimed raises the event a second time, without a reward that waits.
    Listen<QuestStatusChangedEvent>(
        [this](const Quest& quest) { AddProgress(IsInSet(quest) && quest.HasRewardWaiting()); });
}

void FinalQuest::CatchUp() {
    auto isDone = [this](const QuestPtr& quest) {
        return quest.get() != this && IsInSet(*quest) && quest->IsFinished();
    };
    // Adds only the difference, so a repeated call counts nothing twice: with 3 done and a
    // progress of 1 it adds 2.
    AddProgress(static_cast<int>(std::ranges::count_if(Siblings(), isDone)) - Progress());
}

const QuestList& CompleteDailysQuest::Siblings() const { return Context.Quests->DailyQuests(); }

void CompleteBootcampQuest::SetTarget() {
    // Must be set before the base class counts, because IsInSet compares with it.
    _level = ParseNumber<int>(Config->ExtraData).value_or(0);
    FinalQuest::SetTarget();
}

bool CompleteBootcampQuest::IsInSet(const Quest& quest) const {
    return quest.Data->Type == QuestType::Bootcamp && BootcampLevelOf(quest) == _level;
}

const QuestList& CompleteBootcampQuest::Siblings() const { return Context.Quests->BootcampQuests(); }

int BootcampLevelOf(const Quest& quest) {
    auto* config = dynamic_cast<const BootcampQuestConfig*>(quest.Config);
    return config ? config->Level : 0;
}

}  // namespace game
