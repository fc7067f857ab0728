#include "liveops/islands/ui/hud/live_ops_island_inventory_view_models.h"

#include <algorithm>

#include "board/removing/i_removing_mode_controller.h"
#include "engine/binding/define_bound.h"
#include "engine/scene/define_component.h"
#include "engine/ui/pointers.h"
#include "framework/events/catalogue/map_events.h"
#include "framework/events/i_event_router.h"
#include "liveops/islands/inventory/live_ops_islands_inventory_service.h"
#include "map/camera/camera_input_processor.h"
#include "map/camera/camera_root.h"
#include "save/wallet/i_wallet.h"
#include "ui/entity/popups/entities_popups_manager.h"
#include "ui/hud/game_ui_view_model.h"
#include "ui/hud/toasts/game_ui_info_bubbles_manager.h"
#include "ui/view_models/icon_path.h"

DEFINE_VIEW_MODEL(game::LiveOpsIslandInventoryItemViewModel)
DEFINE_COMPONENT(game::LiveOpsIslandInventoryBubbleViewModel)
DEFINE_COMPONENT(game::LiveOpsIslandInventoryButtonViewModel)

namespace game {

using namespace engine;

void LiveOpsIslandInventoryBubbleViewModel::Construct(IConfigManager& configs, IWallet& wallet, IEventRouter& events,
                                                      LiveOpsIslandsInventoryService& inventory,
                                                      GameUIViewModel& gameUI, EntitiesPopupsManager& popups,
                                                      IRemovingModeController& removing) {
    _popups = &popups;
    _removing = &removing;
    _configs = &configs;
    _wallet = &wallet;
    _inventory = &inventory;
    _gameUI = &gameUI;
    events.Get<LevelLoadedEvent>().Subscribe([this] { Close(); }).AddTo(_subscriptions);
    popups.PanelPopupsHidden.Add(*this, [this] { Close(); });
    wallet.OnCurrencyChanged.Add(*this, [this](const std::string& id) { UpdateItem(id); });
}

void LiveOpsIslandInventoryBubbleViewModel::OnDestroyed() {
    _subscriptions.Dispose();
    if (_wallet) _wallet->OnCurrencyChanged.RemoveAllOf(*this);
}

void LiveOpsIslandInventoryBubbleViewModel::Toggle() {
    UpdateItems();
    if (Items.IsEmpty()) _gameUI->InfoBubblesManager().ShowInventoryEmptyBubble();
    const bool opens = !Items.IsEmpty() && !*IsActive;
    _removing->DisableRemovingMode();
    _popups->HideEntityPopup();
    IsActive = opens;
}

void LiveOpsIslandInventoryBubbleViewModel::UpdateItems() {
    Items.Clear();
    for (const std::string& id : _inventory->ItemIds()) UpdateItem(id);
}

void LiveOpsIslandInventoryBubbleViewModel::UpdateItem(const std::string& id) {
    if (std::ranges::count(_inventory->ItemIds(), id) == 0) return;
    const int amount = _wallet->GetCurrencyAmount(id);
    auto item = std::ranges::find_if(Items, [&id](const auto& listed) { return listed->Id == id; });
    const bool isListed = item != Items.end();
    if (amount == 0) {
        if (isListed) Items.RemoveAt(item - Items.begin());
        if (Items.IsEmpty()) Close();
        return;
    }
    LiveOpsIslandInventoryItemViewModel& shown = isListed ? **item : Items.Add();
    shown.Id = id;
    shown.Icon = IconPathOf(*_configs, id);
    shown.Amount = amount;
}

void LiveOpsIslandInventoryButtonViewModel::Construct(IWallet& wallet, CameraRoot& camera,
                                                      LiveOpsIslandsInventoryService& inventory) {
    _wallet = &wallet;
    _camera = &camera;
    _inventory = &inventory;
    wallet.OnCurrencyChanged.Add(*this, [this](const std::string&) {
        if (!_isManual) UpdateCount();
    });
}

void LiveOpsIslandInventoryButtonViewModel::OnDestroyed() {
    if (_wallet) _wallet->OnCurrencyChanged.RemoveAllOf(*this);
}

void LiveOpsIslandInventoryButtonViewModel::InventoryButtonClick() {
    if (_camera->InputProcessor->IsBlocked()) return;
    Pointers::Current().Taps.TurnPage();
    bubbleViewModel->Toggle();
}

void LiveOpsIslandInventoryButtonViewModel::Release() {
    _isManual = false;
    UpdateCount();
}

void LiveOpsIslandInventoryButtonViewModel::UpdateCount() { ItemCount = _inventory->GetTotalItemCount(); }

}  // namespace game
