/*
 * Keeps the row of one ship in step with ShipData. Init must come first: it reads the config, sets
 * the bound properties, makes the slots and hands the row to the animator. Later changes enter
 * through UpdateVisual, which lets the animator play the difference; if an animation takes the row
 * over, the animator decides when state and slots are renewed. While a ship is away, OnUpdate
 * drives the countdown and asks for the return.
 */
#include "features/harbor/ui/window/harbor_ship_view_model.h"

#include "economy/currencies/currency_service.h"
#include "engine/scene/define_component.h"
#include "engine/scene/object.h"
#include "features/harbor/harbor_service.h"
#include "features/harbor/ui/window/harbor_cargo_view_model.h"
#include "features/harbor/ui/window/harbor_order_panel_view_model.h"
#include "features/harbor/ui/window/harbor_view_model.h"
#include "features/harbor/ui/window/harbor_window_services.h"
#include "features/harbor/ui/window/ship_animator_controller.h"
#include "save/config/world/transport_configs.h"
#include "ui/hud/currencies/shop_helper_view_model.h"
#include "ui/view_models/shown_time.h"

DEFINE_COMPONENT(game::HarborShipViewModel)

namespace game {

using namespace engine;

void HarborShipViewModel::Init(HarborOrderPanelViewModel& panel, ShipPtr ship) {
    ParentPanel = panel;
    ShipData = std::move(ship);
    Owner().Name = ShipData->ID;
    const HarborShipConfig& config = _services->Harbor.ConfigOf(*ShipData);
    RequiredLevel = config.RequiredLevel;
    // A slot that needs no house is a base slot. The count must be ready before UpdateState
    // subtracts it: with 2 base slots and 3 opened, ShipLevel is 3 - 2 + 1 = 2.
    for (const std::string& slotId : config.SlotIDs)
        _baseSlotCount += _services->Harbor.RequiredHouseOf(slotId).empty();
    UpdateState();
    SpawnCargo();
    ShipAnimator->Init(*this);
}

void HarborShipViewModel::UpdateState() {
    const ShipState state = ShipData->State;
    const bool isReached = _services->Harbor.IsLevelReachedFor(*ShipData);
    IsOpenable = state == ShipState::Closed && isReached;
    IsLocked = state == ShipState::Closed && !isReached;
    IsReady = state == ShipState::Loading || state == ShipState::Rewards;
    IsCooldown = state == ShipState::InProgress;
    ShipLevel = CountOpenedSlots(ShipData->Cargo) - _baseSlotCount + 1;
    HasShipLevel = *IsReady || *IsCooldown;
}

void HarborShipViewModel::SpawnCargo() {
    if (ShipData->State == ShipState::Closed) return;
    const std::vector<ShipCargoData>& slots = ShipData->Cargo;
    for (int i = 0; i < std::ssize(slots); ++i) {
        if (slots[i].IsOpened || _services->Harbor.IsHouseBuiltFor(slots[i])) AddCargoView(i);
    }
    // One closed slot in view is enough, so a preview is added just when the views present are all
    // of opened slots. With slots 0 and 1 opened and 2 and 3 closed without a house, 2 becomes the
    // preview and 3 waits.
    if (!std::ranges::all_of(CargoList, [](const auto& view) { return view->CargoData().IsOpened; })) return;
    auto next = std::ranges::find(slots, false, &ShipCargoData::IsOpened);
    if (next != slots.end()) AddCargoView(static_cast<int>(next - slots.begin()));
}

void HarborShipViewModel::AddCargoView(int slotIndex) {
    if (std::ranges::any_of(CargoList, [slotIndex](const auto& view) { return view->Index == slotIndex; })) return;
    auto& view = _slotTemplate->CopyAs<HarborCargoViewModel>({.Parent = _slotsParent.Get(), .Injector = _container});
    view.Init(*this, slotIndex);
    view.Owner().MoveToFirst();
    CargoList.push_back(view);
}

Task<> HarborShipViewModel::UpdateVisual() {
    const Ref<HarborShipViewModel> self = *this;
    co_await ShipAnimator->UpdateVisual();
    // The row may be destroyed during the wait, so self is tested before a member is read.
    if (!self || IsManual) co_return;
    UpdateState();
    if (!*IsReady) co_return;
    SpawnCargo();
    for (const auto& view : CargoList) view->UpdateVisual();
}

Task<> HarborShipViewModel::OpenShip() {
    if (!*IsOpenable) co_return;
    _services->Harbor.OpenShip(ShipData).Forget();
    co_await UpdateVisual();
}

Task<> HarborShipViewModel::RefreshCooldown() {
    // IsCooldown is what the row shows and State what the ship does. Both must agree, or a ship
    // that is already back could be charged for.
    if (!*IsCooldown || ShipData->State != ShipState::InProgress) co_return;
    // Taken before the wait, so that nothing of the row is read after it.
    HarborWindowServices& services = *_services;
    CurrencyEventData spending{.ItemId = ShipData->ID, .Action = "instant_complete", .Source = "harbor_popup"};
    const bool isPaid = co_await services.Harbor.SkipShipTimer(ShipData, spending);
    if (!isPaid) services.ShopHelper.ShowCurrencyShop(CurrencyService::DefaultCompleteCurrency);
}

Task<> HarborShipViewModel::ShowHelp() { return ParentPanel->Window().ShowShipHelp(); }

void HarborShipViewModel::OnUpdate() {
    if (!*IsCooldown) return;
    const float seconds = ShipData->TimeLeft;
    TimeLeft = TimeInfo{TimeSpan::FromSeconds(ShipData->TotalTime), WholeSecondsLeft(TimeSpan::FromSeconds(seconds))};
    InstantCompletePrice = seconds > 0 ? _services->Currencies.GetProcessCompletePrice(seconds, false) : 0;
    // IsCooldown stays true until UpdateState runs, so this can repeat on later updates; the
    // animator returns early when nothing has changed.
    if (seconds <= 0) UpdateVisual().Forget();
}

}  // namespace game
