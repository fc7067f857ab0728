// About the quest that has started the lesson.
#include <algorithm>

#include "board/clicks/click_system.h"
#include "board/entities/entity_lists.h"
#include "board/input/i_event_handler.h"
#include "board/merging/merge.h"
#include "features/progression/quests/i_quest_guide.h"
#include "features/progression/quests/quest_service.h"
#include "features/progression/quests/ways/target_gate.h"
#include "framework/events/catalogue/board_events.h"
#include "framework/events/catalogue/production_events.h"
#include "framework/events/catalogue/quest_events.h"
#include "map/areas/area.h"
#include "map/view/areas/level_area_view.h"
#include "simulation/entities/game_entity.h"
#include "simulation/game_state.h"
#include "simulation/rewards/reward_object.h"
#include "simulation/views/game_entity_view.h"
#include "simulation/views/rewards/reward_object_view_base.h"
#include "tutorial/actions/board/view_flight.h"
#include "tutorial/actions/define_action.h"
#include "tutorial/assets/tutorial_info.h"
#include "tutorial/helper/hand_demonstration.h"
#include "tutorial/helper/tutorial_helper.h"
#include "tutorial/running/lesson_history.h"

namespace game::tutorial {

using namespace engine;

struct QuestAction : TutorialAction {
    std::string QuestId() const {
        const auto* trigger = ParentInfo->Trigger<QuestTutorialTrigger>();
        return trigger ? trigger->QuestID : "";
    }
    // Null if the quest hasn't been given yet, or is finished.
    QuestPtr OpenQuest() const { return Get<QuestService>().GetProgressiveQuest(QuestId()); }
};

// Stands in a lesson that teaches what its quest asks for: the player may have done that while the lesson waited for
// its turn.
struct CheckQuestOpenAction : QuestAction {
    void OnStart() override {
        const auto& finished = Get<QuestsDataProvider>().Data->ProgressData.FinishedQuestIDs;
        FinishOrFail(std::ranges::count(finished, QuestId()) == 0);
    }
    DECIDING_ACTION(CheckQuestOpenAction, "Quests/Check its quest is open")
};

// Waits for any quest of any list. The quest's own window comes only when the lesson is over.
struct WaitForQuestDoneAction : TutorialAction {
    void OnStart() override {
        On<QuestStatusChangedEvent>([this](const Quest& quest) { FinishIf(quest.IsFinished()); });
    }
    WAITING_ACTION(WaitForQuestDoneAction, "Wait/Quest done")
};

// For a lesson that can't be taught now. A hand points at what the player can do for its quest instead, if that is
// something on the map that he can do at once. A lesson without a quest of its own takes the first open quest for which
// there is such a thing.
struct ShowWayAction : QuestAction {
    static constexpr float kPatience = 30;
    float _time = 0;
    QuestLead _lead;
    Vector2Int _from;
    std::optional<ViewFlight> _flight;
    bool _isShown = false, _isTapped = false, _isUsed = false;
    Ref<TutorialMarker> _hand;
    Ref<TutorialEntityView> _drag;

    // Null if there is nothing to point at.
    Object* PlaceOf(const QuestLead& lead) const {
        return lead.Wait > 0 || lead.IsUnderFog() ? nullptr : Get<IQuestGuide>().PlaceOf(lead);
    }
    QuestLead FindLead() const {
        if (!QuestId().empty()) {
            QuestPtr quest = OpenQuest();
            return quest ? quest->Lead() : QuestLead();
        }
        for (const QuestPtr& quest : Get<QuestService>().ProgressQuests()) {
            QuestLead lead = quest->Lead();
            if (PlaceOf(lead)) return lead;
        }
        return {};
    }
    void OnStart() override {
        _lead = FindLead();
        Object* place = PlaceOf(_lead);
        if (!place) return Fail();
        auto use = [this](const EntityPtr& used) { _isUsed |= used == _lead.Entity(); };
        On<SourceUsedEvent>(use);
        On<AfterProductionFinishedEvent>(use);
        On<MoveEvent>([this](const Entities&) { EndSoon(); });
        On<MergeEvent>([this](const Merge&) { EndSoon(); });
        On(Get<ClickSystem>().EntityClicked, [this](GameEntityView& view) {
            if (view.Entity != _lead.Entity()) return;
            _isTapped = true;
            EndSoon();
        });
        if (_lead.Entity()) _from = _lead.Entity()->Position();
        _flight.emplace(Services(), *place).Fly();
    }
    // Called when the camera has arrived. The player may have used the thing meanwhile.
    void Show() {
        _isShown = true;
        Object* place = PlaceOf(_lead);
        if (!place || HasFollowed()) return Finish();
        Get<TargetGate>().Remember(_lead);
        if (_lead.DropCell) {
            Helper().SpawnView(_lead.Entity()->Id(), _from, *_lead.DropCell);
            _drag = Helper().FakeView;
        } else {
            _hand = Helper().ShowWorldMarker(*place, {0, 0.5f}, 0);
            _hand->Source = ID();
        }
    }
    bool HasFollowed() const {
        const auto& state = Get<GameState>();
        if (_lead.Land()) return _lead.Land()->IsUnlocked();
        if (_lead.Gift()) return std::ranges::count(state.RewardObjects, _lead.Gift()) == 0;
        return _isUsed || !IsOnBoard(state, _lead.Entity()) || _lead.Entity()->Position() != _from;
    }
    // Ends the step after half a second. By then it is known what the player's touch has done.
    void EndSoon() {
        constexpr float kToSettle = 0.5f;
        _time = std::max(_time, kPatience - kToSettle);
    }
    // Finishes when the player has dragged, used, collected or opened the thing. Fails when he has done something else
    // or waited too long. A touch
    // near the hand that misses the thing isn't something else.
    void Process(float deltaTime) override {
        if (!IsRunning()) return;
        auto& history = Get<LessonHistory>();
        const bool isNotNow = history.PlaysOn(*ParentInfo);
        if (!_isShown && !isNotNow) return _flight->HasArrived() ? Show() : void();
        _time += deltaTime;
        const IPointerHandler& pointer = Get<IEventHandler>().MainPointer();
        if (!_lead.Entity() && pointer.DragFinished() && !pointer.IsCancelled()) EndSoon();
        if (_time <= kPatience && !isNotNow) return;
        if (!HasFollowed() && !_isTapped) history.GiveUp(*ParentInfo);
        FinishOrFail(HasFollowed());
    }
    void OnCleanup() override {
        Helper().DestroyWorldMarker(_hand);
        if (_drag) _drag->Owner().Destroy();
    }
    DECIDING_ACTION(ShowWayAction, "Quests/Show where its quest goes on")
};

}  // namespace game::tutorial
