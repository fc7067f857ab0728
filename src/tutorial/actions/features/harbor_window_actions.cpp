// Actions for the harbor's window and the ships in it.
#include "features/harbor/harbor_service.h"
#include "features/harbor/ui/window/harbor_order_panel_view_model.h"
#include "features/harbor/ui/window/harbor_ship_view_model.h"
#include "features/harbor/ui/window/harbor_view_model.h"
#include "features/harbor/ui/window/ship_animator_controller.h"
#include "tutorial/actions/features/ship_action.h"
#include "ui/windows/i_ui_manager.h"

namespace game::tutorial {

using namespace engine;

struct CheckCargoLoadedAction : ShipAction {
    int cargoIndex = 0;

    void OnStart() override {
        std::shared_ptr<HarborShipData> ship = NeedShip();
        if (!ship) return;
        if (cargoIndex < 0 || cargoIndex >= std::ssize(ship->Cargo))
            return FinishWithError(Format("Can't find cargo (ship {0}) with index {1}. Max: {2}", shipIndex, cargoIndex,
                                          ship->Cargo.size()));
        // Loaded means exactly full: 5 of 5 passes, 4 of 5 fails.
        FinishOrFail(ship->Cargo[cargoIndex].Count == ship->Cargo[cargoIndex].Capacity);
    }
    DECIDING_ACTION(CheckCargoLoadedAction, "Harbor/Check cargo loaded state", cargoIndex)
};

// Changes the ship's saved record directly.
struct SetHarborShipTimeAction : ShipAction {
    int time = 0;
    ShipState state{};

    void OnStart() override {
        std::shared_ptr<HarborShipData> ship = NeedShip();
        if (!ship) return;
        // A time of 30 gives a voyage of 30 with all of it left, whatever had passed before.
        ship->TotalTime = ship->TimeLeft = static_cast<float>(time);
        ship->IsActive = true;
        // Must be cleared, because WaitForShipTimerAction finishes as soon as it sees this flag,
        // even one left from an earlier voyage.
        ship->IsFinished = false;
        // Only the field is set, and no ShipStateChangedEvent is raised here;
        // WaitForShipStateAction sees the new state if it starts afterwards.
        ship->State = state;
        Finish();
    }
    ACTION(SetHarborShipTimeAction, "Harbor/Set ship time", time, state)
};

// Does nothing if the ship is open already.
struct OpenHarborShipAction : ShipAction {
    void OnStart() override {
        std::shared_ptr<HarborShipData> ship = NeedShip();
        if (!ship) return;
        // Not awaited: the step finishes in this pass, perhaps before the ship has opened.
        Get<HarborService>().OpenShip(ship).Forget();
        Finish();
    }
    ACTION(OpenHarborShipAction, "Harbor/Open ship")
};

// Needs the harbor window with its order panel in place: the pointer is dereferenced directly, so
// a step that uses this belongs after the window's creation.
static HarborOrderPanelViewModel& OrderPanelOf(IUiManager& windows) {
    return *windows.InstanceOf<HarborViewModel>().OrderPanel;
}

struct PlayShipOpenAnimationAction : ShipAction {
    void OnStart() override {
        const auto& ships = OrderPanelOf(Get<IUiManager>()).SpawnedShips;
        // An index within the list may still lead to a null entry, so the range is checked first
        // and the entry after it.
        if (!NeedShipAmong(static_cast<int>(ships.size()))) return;
        if (!ships[shipIndex]) return FinishWithEmptyPlace();
        ships[shipIndex]->ShipAnimator->PlayOpen();
        Finish();
    }
    ACTION(PlayShipOpenAnimationAction, "UI/Play ship open")
};

// The indices are positions in the row of cargo, and hold for all ships.
struct SetHarborAvailableItemsClickAction : TutorialAction {
    std::vector<int> indices;

    void OnStart() override {
        // Nothing here lifts the limit when the step ends: it outlives the action, until
        // ResetHarborAvailableItemsClickAction runs or other indices are set.
        OrderPanelOf(Get<IUiManager>()).PopupLocker.SetAvailableClickCargos(indices);
        Finish();
    }
    ACTION(SetHarborAvailableItemsClickAction, "UI/Harbor/Set available click cargos", indices)
};

struct ResetHarborAvailableItemsClickAction : TutorialAction {
    void OnStart() override {
        OrderPanelOf(Get<IUiManager>()).PopupLocker.ResetAvailableClickCargos();
        Finish();
    }
    ACTION(ResetHarborAvailableItemsClickAction, "UI/Harbor/Reset available click cargos")
};

}  // namespace game::tutorial
