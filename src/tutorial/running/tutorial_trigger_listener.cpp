/*
 * Turns game events into tutorial starts. Initialize subscribes to the events, and each handler
 * walks the tutorials of the current settings, compares the event's value with the trigger of the
 * matching type and calls StartTutorial on those that fit. Since the settings are read anew at
 * each event, the subscriptions outlast a change of settings. StartTutorial has the last word, as
 * it turns down tutorials that are disabled, in process or finished.
 */
#include "tutorial/running/tutorial_trigger_listener.h"

#include <algorithm>

#include "features/progression/quests/quest.h"
#include "framework/events/catalogue/animal_events.h"
#include "framework/events/catalogue/board_events.h"
#include "framework/events/catalogue/map_events.h"
#include "framework/events/catalogue/player_events.h"
#include "framework/events/catalogue/quest_events.h"
#include "framework/events/catalogue/ui_events.h"
#include "map/areas/area.h"
#include "simulation/entities/game_entity.h"
#include "tutorial/assets/tutorial_settings.h"
#include "tutorial/running/tutorial_service.h"

namespace game {

using namespace engine;

void TutorialTriggerListener::ForEachTutorial(FunctionRef<void(const TutorialInfo&)> visit) const {
    const TutorialSettings* settings = _tutorials.CurrentTutorialSettings();
    // Without settings, as before the first level, an event visits nothing.
    if (!settings) return;
    for (const TutorialRef& tutorial : settings->Tutorials) visit(*tutorial.Info);
}

// The trigger type follows from the member pointer, and tutorials without such a trigger are
// skipped. For example, level 5 with &PlayerLevelTutorialTrigger::PlayerLevel starts the tutorials
// whose PlayerLevel equals 5, not those with a lower one.
template <class Trigger, class Value>
void TutorialTriggerListener::StartThoseWith(Value Trigger::* member, const Value& value) {
    ForEachTutorial([&](const TutorialInfo& info) {
        const Trigger* trigger = info.Trigger<Trigger>();
        if (trigger && trigger->*member == value) _tutorials.StartTutorial(&info);
    });
}

// The subscriptions live in _subscriptions. A second call would add them again, and each event
// would then try to start its tutorials twice.
void TutorialTriggerListener::Initialize() {
    _events.Get<NewExploredEntityEvent>()
        .Subscribe([this](const std::string& id) { StartThoseWith(&EntityTutorialTrigger::EntityID, id); })
        .AddTo(_subscriptions);
    _events.Get<AreaUnlockedEvent>()
        .Subscribe([this](const std::shared_ptr<Area>& area) { OnAreaUnlocked(*area); })
        .AddTo(_subscriptions);
    _events.Get<PlayerLevelChangedEvent>()
        .Subscribe([this](int level) { StartThoseWith(&PlayerLevelTutorialTrigger::PlayerLevel, level); })
        .AddTo(_subscriptions);
    _events.Get<QuestStatusChangedEvent>()
        .Subscribe([this](const Quest& quest) { OnQuestChanged(quest); })
        .AddTo(_subscriptions);
    _events.Get<AviaryBrokenEvent>()
        .Subscribe([this](const EntityPtr& aviary) { OnAviaryBroken(aviary->Id()); })
        .AddTo(_subscriptions);
    // This chains tutorials: when one finishes, those that name its ID in their trigger start.
    _events.Get<TutorialFinishedEvent>()
        .Subscribe([this](const TutorialInfo& done) { StartThoseWith(&FinishTutorialTrigger::TutorialID, done.ID); })
        .AddTo(_subscriptions);
}

void TutorialTriggerListener::OnAreaUnlocked(const Area& area) {
    ForEachTutorial([&](const TutorialInfo& info) {
        const auto* one = info.Trigger<AreaTutorialTrigger>();
        if (one && one->AreaIndex == area.Index) _tutorials.StartTutorial(&info);
        const auto* any = info.Trigger<AnyAreaInListTutorialTrigger>();
        // Several areas can fit one tutorial. With the indices {2, 5}, unlocking 5 after the
        // tutorial from area 2 has finished is skipped here, so that StartTutorial doesn't log an
        // error.
        if (any && !_tutorials.IsFinished(info.ID) && std::ranges::count(any->AreaIndices, area.Index) > 0)
            _tutorials.StartTutorial(&info);
    });
}

// A story quest is idle only at the moment when it is given.
void TutorialTriggerListener::OnQuestChanged(const Quest& quest) {
    const QuestData& data = *quest.Data;
    if (data.Status == QuestStatus::Idle && data.Type == QuestType::Progress)
        StartThoseWith(&QuestTutorialTrigger::QuestID, data.ID);
}

void TutorialTriggerListener::OnAviaryBroken(const std::string& aviaryId) {
    ForEachTutorial([&](const TutorialInfo& info) {
        const auto* trigger = info.Trigger<AviaryBrokenTrigger>();
        // Aviaries can break repeatedly, so a tutorial that is in the save or finished is passed
        // over without an error in the log.
        if (!trigger || _tutorials.HasTutorialStarted(info.ID)) return;
        // A trigger without an AviaryID fits every aviary.
        if (trigger->AviaryID.empty() || trigger->AviaryID == aviaryId) _tutorials.StartTutorial(&info);
    });
}

}  // namespace game
