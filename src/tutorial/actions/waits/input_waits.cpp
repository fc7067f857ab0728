// Waits for a tap, a drag or a merge of the player.
#include <algorithm>

#include "board/clicks/click_system.h"
#include "board/input/i_event_handler.h"
#include "board/merging/merge.h"
#include "board/moving/move_limiter.h"
#include "engine/ui/widgets/button.h"
#include "framework/events/catalogue/board_events.h"
#include "framework/events/catalogue/building_events.h"
#include "map/i_entity_map.h"
#include "simulation/entities/game_entity.h"
#include "simulation/game_state.h"
#include "simulation/views/game_entity_view.h"
#include "tutorial/actions/define_action.h"
#include "tutorial/actions/waits/lifted_entity.h"
#include "tutorial/helper/hand_demonstration.h"
#include "tutorial/helper/tutorial_helper.h"
#include "ui/view_models/view_model_behaviour.h"

namespace game::tutorial {

using namespace engine;

// While the player drags something himself, the hand that shows the drag is hidden. It is shown again if he has dropped
// it at the wrong place.
struct DragWait : ExtendedTutorialAction {
    // The state that was last acted on, not simply that of the last frame: it stays behind while
    // TakesChange puts a change off.
    bool _wasDragging = false;
    std::weak_ptr<GameEntity> _movingEntity;
    LiftedEntity _putDown;

    // If false, a drag that has begun or ended is noticed only in a later frame.
    virtual bool TakesChange() { return true; }

    void Process(float) override {
        TutorialEntityView* hand = Helper().FakeView.Get();
        // Without a hand there is nothing to hide or show, and the drag state is left as it is.
        if (!hand) return;
        // Tried again in each pass until an entity is known, as the pointer and the game state
        // needn't change in the same frame. It must be remembered during the drag, because it is
        // needed after the drop.
        if (_movingEntity.expired()) _movingEntity = State().MovingEntity;
        const bool isDragging = Get<IEventHandler>().MainPointer().DragActive();
        // TakesChange is asked only when the state differs, and the order matters:
        // WaitForMergeAction flips a flag in it, which must not happen in frames without a change.
        if (isDragging == _wasDragging || !TakesChange()) return;
        _wasDragging = isDragging;
        if (isDragging) {
            hand->StopAnimation();
            _movingEntity = State().MovingEntity;
            return;
        }
        // A drop that completes the step ends it by its event. This is for the case that the step
        // is still waiting.
        hand->StartAnimation();
        // The mask would cover the item now that it has been put down.
        EntityPtr moved = std::exchange(_movingEntity, {}).lock();
        // The entity may no longer exist, for instance after a merge, and then nothing is lifted.
        // The exchange has also cleared the field, so the next drag looks for its own entity.
        if (moved) _putDown.Lift(*moved, Helper());
    }
    void OnCleanup() override { _putDown.PutBack(); }
};

struct WaitForMergeAction : DragWait {
    bool moveToFirstAllowedPosition = false;
    // Flipped by each call of TakesChange, which returns the old value. A change first seen in one
    // pass gets false, and in the next pass, if it still holds, true.
    bool _frameSkipped = false;

    // Waits for a frame. Otherwise the hand would flash between the drop and the merge.
    bool TakesChange() override { return std::exchange(_frameSkipped, !_frameSkipped); }
    void MoveToTarget(GameEntity& result) const {
        CellList targets = Get<IMoveLimiter>().TargetPositions();
        // Only logged: the caller finishes the step all the same, and the result stays where the
        // merge put it.
        if (targets.empty()) return LogError("Can't move to another position: MoveLimiter missing data");
        Get<IEntityMap>().PlaceObject(result, targets.front(), false, false);
    }
    void OnStart() override {
        On<MergeEvent>([this](const Merge& merge) {
            const Entities& results = merge.ForGood();
            // With two or more results none is moved, since there is only one target. The move
            // comes before Finish, so the next step finds the entity at its final place.
            if (moveToFirstAllowedPosition && results.size() == 1) MoveToTarget(*results.front());
            Finish();
        });
    }
    WAITING_ACTION(WaitForMergeAction, "Wait/Merge", moveToFirstAllowedPosition)
};

struct WaitForMovementAction : DragWait {
    // Any move ends the step, whatever was moved and wherever it went. The hand is handled by
    // DragWait's Process meanwhile.
    void OnStart() override { FinishOn<MoveEvent>(); }
    WAITING_ACTION(WaitForMovementAction, "Wait/Move")
};

struct WaitForSuperWorkerUseAction : DragWait {
    void OnStart() override { FinishOn<SuperWorkerAssignedEvent>(); }
    WAITING_ACTION(WaitForSuperWorkerUseAction, "Wait/Super worker used")
};

struct WaitForInputAction : TutorialAction {
    // Asks the pointer in each pass, so a drag that is already going on when the step starts
    // counts too.
    void Process(float) override { FinishIf(Get<IEventHandler>().MainPointer().DragActive()); }
    WAITING_ACTION(WaitForInputAction, "Wait/Finger down")
};

struct WaitForEntityClickAction : TutorialAction {
    Vector2Int position;  // at (0, 0) any entity counts

    void OnStart() override {
        // An unset position equals (0, 0), so a tap on exactly that cell can't be asked for.
        On(Get<ClickSystem>().EntityClicked,
           [this](GameEntityView& view) { FinishIf(position == Vector2Int() || view.Entity->Position() == position); });
    }
    WAITING_ACTION(WaitForEntityClickAction, "Wait/Entity tapped", position)
};

struct WaitForEntityClickByKeyAction : ExtendedTutorialAction {
    std::vector<std::string> _keys;
    bool _isPersistent = false, _fromIndex = false;

    void OnStart() override {
        On(Get<ClickSystem>().EntityClicked, [this](GameEntityView& view) {
            auto isTapped = [&](const std::string& key) {
                // Looked up at each tap, so an entity that is stored under a key while the step
                // waits is recognised too. One matching key is enough.
                return FindEntity(key, _isPersistent, _fromIndex) == view.Entity;
            };
            FinishIf(std::ranges::any_of(_keys, isTapped));
        });
    }
    WAITING_ACTION(WaitForEntityClickByKeyAction, "Wait/Entity tapped by key", _keys, _isPersistent, _fromIndex)
};

struct WaitForButtonClickAction : ExtendedTutorialAction {
    std::string _windowType, _windowID, _buttonPath, _buttonName;
    Ref<Button> _button;

    // The button is looked for at the activation, so the window has to be there by then, though
    // the listener is added only at the start.
    void OnInit() override {
        ViewModelBehaviour* window = NeedWindow(_windowType, _windowID);
        if (!window) return;
        Object* element = FindElement(window->Owner(), _buttonPath, _buttonName);
        _button = element ? element->GetBelow<Button>(true) : nullptr;
        if (!_button) LogError(Format("Can't find button {0} {1}", _buttonPath, _buttonName), Place);
    }
    void OnStart() override {
        if (_button) On(_button->Clicked, [this] { Finish(); });
    }
    WAITING_ACTION(WaitForButtonClickAction, "Wait/Button pressed", _windowType, _windowID, _buttonPath, _buttonName)
};

}  // namespace game::tutorial
