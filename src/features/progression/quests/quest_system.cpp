#include "features/progression/quests/quest_system.h"

#include <algorithm>
#include <utility>

#include "features/progression/quests/quest_service.h"
#include "framework/events/catalogue/quest_events.h"

namespace game {

using namespace engine;

QuestSystem::QuestSystem(QuestService& quests, IEventRouter& events) : _quests(quests) {
    events.Get<QuestStatusChangedEvent>()
        .Subscribe([this](Quest& quest) { QuestStatusChangedHandler(quest); })
        .AddTo(_subscriptions);
}

void QuestSystem::QuestStatusChangedHandler(Quest& quest) {
    auto known =
        std::ranges::find(_changedQuests, quest.Data->ID, [](const QuestPtr& other) { return other->Data->ID; });
    (known == _changedQuests.end() ? _changedQuests.emplace_back() : *known) = quest.shared_from_this();
}

void QuestSystem::DoUpdate(float) { _quests.AutoCompleteQuests(); }

void QuestSystem::DoClean() {
    // The list is emptied first: what a listener changes is reported in the next frame.
    if (!_changedQuests.empty()) QuestsStatusChanged(std::exchange(_changedQuests, {}));
}

}  // namespace game
