/*
 * Fills and places the panel for loading one slot, and carries out the loading. SetCargo must come
 * before the commands, which all work on _slot. LoadElement passes the goods to the harbor service
 * or, when stock is short, opens a shop whose callback calls LoadElement again. Hiding the panel
 * is left to the parent, through DisableCargoPanel.
 */
#include "features/harbor/ui/window/harbor_cargo_load_view_model.h"

#include <algorithm>

#include "engine/log/log.h"
#include "engine/scene/define_component.h"
#include "engine/strings/format.h"
#include "engine/ui/layout/frame.h"
#include "features/buildings/characters/ui/orders/buy_ingredients_popup_view_model.h"
#include "features/harbor/harbor_service.h"
#include "features/harbor/ui/window/harbor_cargo_view_model.h"
#include "features/harbor/ui/window/harbor_order_panel_view_model.h"
#include "features/harbor/ui/window/harbor_ship_view_model.h"
#include "features/harbor/ui/window/harbor_view_model.h"
#include "features/harbor/ui/window/harbor_window_services.h"
#include "features/harbor/ui/window/ship_animator_controller.h"
#include "map/search/i_entity_search_service.h"
#include "save/config/world/transport_configs.h"
#include "save/wallet/i_wallet.h"
#include "ui/rewards/reward_list.h"
#include "ui/view_models/icon_path.h"
#include "ui/windows/i_ui_manager.h"

DEFINE_COMPONENT(game::HarborCargoLoadViewModel)

namespace game {

using namespace engine;

void HarborCargoLoadViewModel::SetCargo(HarborCargoViewModel& slot) {
    _slot = slot;
    const ShipCargoData& cargo = slot.CargoData();
    ProductIconPath = IconPathOf(_services->Configs, cargo.ProductID);
    Count = _services->Wallet.GetCurrencyAmount(cargo.ProductID);
    Target = cargo.Capacity;
    // Compared with what is missing, not with Target, which is the whole capacity. With 6 of 10
    // missing and 7 in stock this is true, although Count is below Target.
    HasEnough = *Count >= MissingCount(cargo);

    // Comes last, so a level without a reward config still gets its product and counts.
    const HarborLoadRewardConfig* reward = _services->Harbor.GetLoadRewardConfig();
    if (!reward) return LogError(Format("Not found Load Reward config for level {0}", _services->Harbor.PlayerLevel()));
    _rewards->Show(RewardEntryUtils::CreateList(reward->RewardIDs, reward->RewardCounts));
}

void HarborCargoLoadViewModel::PointAt(Vector3 slot, Vector2 offset) {
    constexpr float kRoom = 220;  // to each side of the window's middle, on the narrowest screen
    Owner().SetPosition(slot);
    const Vector3 place = Owner().LocalPosition() + Vector3{offset.X, offset.Y, 0};
    Owner().SetLocalPosition(place);
    // Only the body shifts, while the panel itself stays at the slot. A place.X of 300 is clamped
    // to 220 and gives an offset of -80; a place.X of 100 gives 0.
    _body->Offset.X = std::clamp(place.X, -kRoom, kRoom) - place.X;
}

Task<> HarborCargoLoadViewModel::LoadElement() {
    // Held as a reference, so that it can be tested after the wait below, when the row may be
    // gone.
    const Ref<HarborShipViewModel> row = _slot->ShipView;
    const ShipCargoData& cargo = _slot->CargoData();
    // Loading is all or nothing: the whole remainder is sent at once. A slot that was filled in
    // the meantime ends here.
    const int required = MissingCount(cargo);
    if (required <= 0) co_return;
    if (!_services->Wallet.HasEnough(cargo.ProductID, required))
        co_return co_await OfferMissing(cargo.ProductID, required);

    // Hidden before the wait, so the button can't be pressed again while the cargo is on its way.
    row->ParentPanel->DisableCargoPanel();
    co_await _services->Harbor.AddCargo(row->ShipData, _slot->Index, required);
    if (row) co_await row->UpdateVisual();
}

// Takes a copy of the id, because the cargo data it came from may change while the shop opens.
Task<> HarborCargoLoadViewModel::OfferMissing(std::string productId, int required) {
    const Ref<HarborCargoLoadViewModel> self = *this;
    Ref<BuyIngredientsPopupViewModel> shop =
        co_await _services->Windows.ShowInstanceAsync<BuyIngredientsPopupViewModel>();
    if (!shop) co_return;
    // The delay is read now, as the shop may be gone when the callback runs. The panel may be gone
    // too, hence the test of self.
    shop->InitWithIngredients(productId, required, [self, delay = shop->CloseDelay()] {
        if (!self) return;
        self->_slot->ShipView->ShipAnimator->SetDelay(delay);
        // Checks the stock afresh, so a purchase that falls short leads to another offer.
        self->LoadElement().Forget();
    });
}

void HarborCargoLoadViewModel::Dismiss() { _slot->ShipView->ParentPanel->DisableCargoPanel(); }

void HarborCargoLoadViewModel::FindElement() {
    _slot->ShipView->ParentPanel->Window().Close();
    _services->Search.SearchEntity(_slot->CargoData().ProductID);
}

}  // namespace game
