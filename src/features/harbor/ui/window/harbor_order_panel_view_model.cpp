/*
 * Keeps a row for each ship and decides what a tap on a slot does: show the load panel, open the
 * slot, collect a reward or show help. UpdateShips only adds rows and matches them to ships by
 * position, so it relies on the service keeping its ships in order. IsLoadPanelShown and
 * _currentSlot change together and tell whose load panel is open.
 */
#include "features/harbor/ui/window/harbor_order_panel_view_model.h"

#include "engine/records/define.h"
#include "engine/scene/define_component.h"
#include "engine/scene/object.h"
#include "engine/ui/pointers.h"
#include "features/harbor/harbor_service.h"
#include "features/harbor/ui/window/harbor_cargo_load_view_model.h"
#include "features/harbor/ui/window/harbor_cargo_view_model.h"
#include "features/harbor/ui/window/harbor_ship_view_model.h"
#include "features/harbor/ui/window/harbor_view_model.h"
#include "features/harbor/ui/window/harbor_window_services.h"
#include "framework/events/catalogue/harbor_events.h"
#include "framework/events/i_event_router.h"

DEFINE_RECORD(game::CargoLoadPanelParameters)
DEFINE_COMPONENT(game::HarborOrderPanelViewModel)

namespace game {

using namespace engine;

bool HarborOrderViewModelLocker::CanClickCargo(const HarborCargoViewModel& slot) const {
    const auto& views = slot.ShipView->CargoList;
    // A place in the list, counted from 0. With 0 and 2 available, a tap on place 1 is refused.
    const auto place = std::ranges::find(views, &slot, &Ref<HarborCargoViewModel>::Get) - views.begin();
    return _available.empty() || std::ranges::count(_available, place) > 0;
}

void HarborOrderPanelViewModel::Construct(HarborWindowServices& services, Container& container, IEventRouter& events) {
    _services = &services;
    _container = &container;
    // The event names one ship, but all rows are refreshed.
    events.Get<ShipCooldownPassedEvent>()
        .Subscribe([this](HarborShipData&) { UpdateShipViews(); })
        .AddTo(_subscriptions);
}

HarborViewModel& HarborOrderPanelViewModel::Window() const { return *Owner().GetAbove<HarborViewModel>(); }

void HarborOrderPanelViewModel::UpdateShips() {
    DisableCargoPanel();
    _services->Harbor.UpdateAvailableShips(true);
    const std::vector<ShipPtr>& ships = _services->Harbor.Ships();
    // Existing rows are kept: with 2 rows and 3 ships, only ships[2] gets a new one. The size is
    // read before push_back, so it is the index of the ship being added.
    while (SpawnedShips.size() < ships.size()) {
        auto& row = _shipTemplate->CopyAs<HarborShipViewModel>({.Parent = _shipsParent.Get(), .Injector = _container});
        row.Init(*this, ships[SpawnedShips.size()]);
        SpawnedShips.push_back(row);
    }
    UpdateShipViews();
}

void HarborOrderPanelViewModel::UpdateShipViews() {
    // Nobody waits for these tasks, so one row's animation doesn't hold up the next.
    for (const auto& row : SpawnedShips) row->UpdateVisual().Forget();
}

void HarborOrderPanelViewModel::DisableCargoPanel() {
    IsLoadPanelShown = false;
    _currentSlot = nullptr;
}

// Takes a reference by value, so that after the waits it can tell whether the slot still exists.
Task<> HarborOrderPanelViewModel::OnPress(Ref<HarborCargoViewModel> view) {
    if (!PopupLocker.CanClickCargo(*view)) co_return;
    // A second tap on the slot whose panel is open closes it.
    if (view.Get() == _currentSlot.Get()) co_return DisableCargoPanel();

    HarborService& harbor = _services->Harbor;
    const ShipPtr ship = view->ShipView->ShipData;
    const ShipCargoData& slot = view->CargoData();
    // The cases are tried in order. A full slot, or one whose reward has been taken, matches none
    // of them and ends in the last branch without effect.
    if (slot.IsOpened && ship->State == ShipState::Loading && MissingCount(slot) > 0) co_return ShowLoadPanel(*view);
    if (!slot.IsOpened && !harbor.IsHouseBuiltFor(slot)) co_return co_await Window().ShowCargoHelp();

    if (!slot.IsOpened) {
        co_await harbor.OpenCargoSlot(ship, view->Index);
    } else if (ship->State == ShipState::Rewards && WaitingRewardOf(*ship, view->Index)) {
        Pointers::Current().Taps.TurnPage();  // the next cargo will lie under the same finger
        // The service gets the number of opened slots before this one and not its Index; the two
        // differ once a closed slot lies in front.
        co_await harbor.CollectReward(ship, OpenedSlotsBefore(*ship, view->Index));
    } else {
        co_return;
    }
    if (!view) co_return;
    view->UpdateVisual();
    co_await view->ShipView->UpdateVisual();
}

void HarborOrderPanelViewModel::ShowLoadPanel(HarborCargoViewModel& view) {
    const auto row =
        std::ranges::find(SpawnedShips, view.ShipView.Get(), &Ref<HarborShipViewModel>::Get) - SpawnedShips.begin();
    // Parameters are needed for each row that can show the panel: at() throws for a row without
    // them, before any state here has changed.
    const CargoLoadPanelParameters& place = _loadPanelParameters.at(row);
    IsLoadPanelShown = true;
    _currentSlot = view;
    _loadPanel->SetCargo(view);
    _loadPanel->IsAlternateView = place.IsReversed;
    _loadPanel->PointAt(view.Owner().Position(), place.Offset);
}

}  // namespace game
