/*
 * Turns the data of one cargo slot into the values that its view is bound to. The slot itself
 * isn't stored: CargoData looks it up by Index in the ship each time, so new cargo is picked up
 * without rebinding. UpdateVisual lets the animator act first, and ShowData then chooses the panel
 * and fills the fields it needs.
 */
#include "features/harbor/ui/window/harbor_cargo_view_model.h"

#include "engine/scene/define_component.h"
#include "engine/scene/object.h"
#include "engine/strings/format.h"
#include "features/harbor/harbor_service.h"
#include "features/harbor/ui/window/cargo_animator_controller.h"
#include "features/harbor/ui/window/harbor_order_panel_view_model.h"
#include "features/harbor/ui/window/harbor_ship_view_model.h"
#include "features/harbor/ui/window/harbor_window_services.h"
#include "save/wallet/i_wallet.h"
#include "ui/view_models/icon_path.h"

DEFINE_COMPONENT(game::HarborCargoViewModel)

namespace game {

using namespace engine;

void HarborCargoViewModel::Init(HarborShipViewModel& row, int index) {
    ShipView = row;
    Index = index;
    Owner().Name = Format("Slot{0}", index);
    // Must follow ShipView and Index, which the animator reads for its first snapshot, and precede
    // UpdateVisual, which compares against that snapshot.
    CargoAnimator->Init(*this);
    UpdateVisual();
    // Of the shown values only CanAdd depends on stock, so a wallet change needs no full refresh.
    _services->Wallet.OnCurrencyChanged.Add(*this, [this](const std::string& id) {
        if (id == CargoData().ProductID) CanAdd = _services->Wallet.HasEnough(id, MissingCount(CargoData()));
    });
}

const ShipCargoData& HarborCargoViewModel::CargoData() const { return ShipView->ShipData->Cargo.at(Index); }

void HarborCargoViewModel::UpdateVisual() {
    CargoAnimator->UpdateVisual();
    // Tested after the animator has run, since it may have just set the flag.
    if (!IsManual) ShowData();
}

CargoState HarborCargoViewModel::ChoosePanel() const {
    const HarborShipData& ship = *ShipView->ShipData;
    const bool isBack = ship.State == ShipState::Rewards;
    if (CargoData().IsOpened) {
        if (isBack) return WaitingRewardOf(ship, Index) ? CargoState::Reward : CargoState::Received;
        return MissingCount(CargoData()) == 0 ? CargoState::Full : CargoState::Common;
    }
    // Only the first closed slot is offered. With slots 0 and 1 open and 2 to 4 closed, slot 2
    // shows Ready or Locked, and 3 and 4 show None.
    auto isClosedBefore = [this](const auto& view) { return view->Index < Index && !view->CargoData().IsOpened; };
    if (isBack || std::ranges::any_of(ShipView->CargoList, isClosedBefore)) return CargoState::None;
    return _services->Harbor.IsHouseBuiltFor(CargoData()) ? CargoState::Ready : CargoState::Locked;
}

void HarborCargoViewModel::ShowData() {
    const ShipCargoData& slot = CargoData();
    Panel = ChoosePanel();
    // A closed slot has only a house to show, and its product is not looked up.
    if (!slot.IsOpened) {
        HouseIconPath = IconPathOf(_services->Configs, _services->Harbor.RequiredHouseOf(slot.SlotID));
        return;
    }
    Count = slot.Capacity;
    ProductIconPath = IconPathOf(_services->Configs, slot.ProductID);
    CanAdd = _services->Wallet.HasEnough(slot.ProductID, MissingCount(slot));
    if (const RewardEntry* reward = WaitingRewardOf(*ShipView->ShipData, Index)) {
        RewardIconPath = IconPathOf(_services->Configs, reward->ResourceID);
        RewardCount = reward->Amount;
    }
}

Task<> HarborCargoViewModel::ExpandCargo() { return ShipView->ParentPanel->OnPress(*this); }

}  // namespace game
