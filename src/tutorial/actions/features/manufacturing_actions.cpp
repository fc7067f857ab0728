// Houses that make goods, and their window.
#include "features/manufacturing/manufacturing_service.h"
#include "features/manufacturing/ui/window/manufacturing_popup_view_model.h"
#include "simulation/components/building_components.h"
#include "simulation/entities/game_entity.h"
#include "tutorial/actions/define_action.h"
#include "ui/windows/i_ui_manager.h"

namespace game::tutorial {

using namespace engine;

// Checks the goods of a house and changes how its window and the manufacturing service behave
// during a lesson. The checks find the house by id through NeedLine and then finish or fail once,
// in OnStart, from its lists of goods in progress and completed goods. The other actions write a
// setting to the service or to the locker of the popup's view model and finish at once. Such a
// setting isn't taken back when the step ends, so a lesson that limits the goods also needs the
// matching reset step.
struct HouseAction : ExtendedTutorialAction {
    std::string houseId;
    SHARED_FIELDS(houseId)

    // If there is no such house, this logs an error, ends the step and returns null.
    const ManufacturingComponent* NeedLine() {
        // The returned pointer leads to the entity's own component and doesn't keep it alive, so
        // callers use it within OnStart and don't store it.
        EntityPtr house = FindEntityWithId(houseId);
        if (house && house->Type == EntityType::House) return &house->Get<ManufacturingComponent>();
        FinishWithError(house ? Format("Entity with id {0} is not House", houseId)
                              : "Not found entity with id " + houseId);
        return nullptr;
    }
};

// Goods whose time is up count as complete even while they are still listed as in progress.
struct CheckManufacturingCompleteAction : HouseAction {
    void OnStart() override {
        const ManufacturingComponent* line = NeedLine();
        if (!line) return;
        // The time left is asked for only if something is in progress. With nothing completed, one
        // item with 0 seconds left finishes the step and one with 5 seconds left fails it; with
        // one item already completed, the 5 seconds don't matter.
        const bool isDue =
            !line->GoodsInProgress.empty() && Get<ManufacturingService>().GetManufacturingTimeLeft(*line) <= TimeSpan{};
        FinishOrFail(isDue || !line->CompletedGoods.empty());
    }
    DECIDING_ACTION(CheckManufacturingCompleteAction, "Manufacturing/Check manufacturing complete")
};

struct CheckLineIdleAction : HouseAction {
    void OnStart() override {
        // Completed goods that still lie in the house don't count as work, so the step finishes
        // with them there. On null, NeedLine has already ended the step.
        if (const ManufacturingComponent* line = NeedLine()) FinishOrFail(line->GoodsInProgress.empty());
    }
    DECIDING_ACTION(CheckLineIdleAction, "Manufacturing/Check that nothing is made")
};

struct HasCompletedGoodsAction : HouseAction {
    std::string itemId;

    void OnStart() override {
        // One matching item is enough. Goods that are due but still listed as in progress aren't
        // counted, unlike in CheckManufacturingCompleteAction.
        if (const ManufacturingComponent* line = NeedLine())
            FinishOrFail(std::ranges::count(line->CompletedGoods, itemId) > 0);
    }
    DECIDING_ACTION(HasCompletedGoodsAction, "Manufacturing/Check completed goods", itemId)
};

struct SetManufacturingAutoCollectAction : TutorialAction {
    bool autoCollect = false;

    void OnStart() override {
        // The service keeps the value after this step, so a lesson that turns it on needs a second
        // step with false to turn it off.
        Get<ManufacturingService>().AutoCollectManufacturing = autoCollect;
        Finish();
    }
    ACTION(SetManufacturingAutoCollectAction, "Manufacturing/Set manufacturing auto collect", autoCollect)
};

// ---- which goods in the window can be used. The indices are their positions; an empty list allows all

struct WorkroomLockAction : TutorialAction {
    IManufacturingPopupLocker& Locker() const {
        // The popup's view model is asked for at each call, so no step holds a reference to a
        // locker from an earlier one.
        return Get<IUiManager>().InstanceOf<ManufacturingPopupViewModel>().PopupLocker();
    }
};

struct SetManufacturingAvailableItemsClickAction : WorkroomLockAction {
    std::vector<int> indices;

    void OnStart() override {
        // The indices are passed on unchecked. Clicks, drags and long clicks have separate lists,
        // so limiting one kind of input takes its own step.
        Locker().SetAvailableClickItems(indices);
        Finish();
    }
    ACTION(SetManufacturingAvailableItemsClickAction, "UI/Manufacturing/Set available click items", indices)
};

struct SetManufacturingAvailableItemsDragAction : WorkroomLockAction {
    std::vector<int> indices;

    void OnStart() override {
        Locker().SetAvailableDragItems(indices);
        Finish();
    }
    ACTION(SetManufacturingAvailableItemsDragAction, "UI/Manufacturing/Set available drag items", indices)
};

struct SetManufacturingAvailableItemsLongClickAction : WorkroomLockAction {
    std::vector<int> indices;

    void OnStart() override {
        Locker().SetAvailableLongClickItems(indices);
        Finish();
    }
    ACTION(SetManufacturingAvailableItemsLongClickAction, "UI/Manufacturing/Set available long click items", indices)
};

struct ResetManufacturingAvailableItemsClickAction : WorkroomLockAction {
    void OnStart() override {
        // Goes through the click list's own call; a lesson that also set the drag or long click
        // list must run their reset steps too.
        Locker().ResetAvailableClickItems();
        Finish();
    }
    ACTION(ResetManufacturingAvailableItemsClickAction, "UI/Manufacturing/Reset available click items")
};

struct ResetManufacturingAvailableItemsDragAction : WorkroomLockAction {
    void OnStart() override {
        Locker().ResetAvailableDragItems();
        Finish();
    }
    ACTION(ResetManufacturingAvailableItemsDragAction, "UI/Manufacturing/Reset available drag items")
};

struct ResetManufacturingAvailableItemsLongClickAction : WorkroomLockAction {
    void OnStart() override {
        Locker().ResetAvailableLongClickItems();
        Finish();
    }
    ACTION(ResetManufacturingAvailableItemsLongClickAction, "UI/Manufacturing/Reset available long click items")
};

struct ForceManufacturingIngredientsBuyAction : WorkroomLockAction {
    bool forceBuy = false;

    void OnStart() override {
        // There is no reset action for this one: a second step with forceBuy false takes it back.
        Locker().SetForceBuyIngredients(forceBuy);
        Finish();
    }
    ACTION(ForceManufacturingIngredientsBuyAction, "UI/Manufacturing/Force ingredients buy", forceBuy)
};

}  // namespace game::tutorial
