/*
 * Answers a tap on a locked area with a price panel, a purchase window or an info bubble,
 * depending on how the area is unlocked. ShowPanel puts the panel in place of the area's bubble
 * and keeps its price current with the wallet. The unlock button, Hide and Update can each close
 * it. They share DestroyPanel, which also brings the bubble back, so at most one panel is open at
 * a time.
 */
#include "ui/entity/popups/area_unlock_popup.h"

#include <algorithm>

#include "controllers/i_area_click_limiter.h"
#include "controllers/i_entity_controller.h"
#include "liveops/twisted_park/i_twisted_area_service_adapter.h"
#include "map/areas/area.h"
#include "map/levels/map_level_service.h"
#include "map/view/areas/level_area_view.h"
#include "save/constants.h"
#include "save/wallet/i_wallet.h"
#include "simulation/settings/game_ui_settings.h"
#include "ui/entity/areas/level_area_resources_bubble_unlock_on_tap_view_model.h"
#include "ui/entity/entity_ui_services.h"
#include "ui/entity/i_purchase_windows.h"
#include "ui/entity/popups/entities_popups_manager.h"
#include "ui/entity/ui_view_factory.h"
#include "ui/hud/game_ui_view_model.h"
#include "ui/hud/toasts/game_ui_info_bubbles_manager.h"

using namespace engine;

namespace game {

void AreaUnlockPopup::Show(LevelAreaView& areaView) {
    const LevelAreaConfig& config = *areaView.Area().Config;
    switch (config.AreaUnlockType) {
        case AreaUnlockType::Resources:
            // On the live ops island, a price that includes hard currency leads to the purchase
            // window instead of the panel.
            if (IsSoldForGems(areaView.Area())) return _windows.ShowPaidArea(config);
            return ShowPanel(areaView,
                             [this](const Area& area) { _services.EntityController.UnlockArea(area.Index).Forget(); });
        case AreaUnlockType::IAP: return _windows.ShowPaidArea(config);
        case AreaUnlockType::Twisted:
            return ShowPanel(areaView, [this](const Area&) { _twistedAreas.UnlockNextArea(); });
        case AreaUnlockType::TwistedIAP: return _windows.ShowTwistedPaidArea(config);
        case AreaUnlockType::StaticSource: return _gameUI.InfoBubblesManager().ShowFinishGeneratorBubble();
    }
    throw std::out_of_range("areaView: " + config.Id + " is of no kind that the player can unlock");
}

bool AreaUnlockPopup::IsSoldForGems(const Area& area) const {
    // The cast throws std::bad_cast for any other kind of config, so call this only for areas of
    // type Resources. If the list of ids isn't set, the area doesn't count as sold for gems.
    const auto& ids = dynamic_cast<const ResourcesLevelAreaConfig&>(*area.Config).UnlockResourcesIds;
    return _mapLevels.GetLevelType() == MapLevelType::LiveOpsIsland && ids &&
           std::ranges::count(*ids, Constants::kHardCurrencyId) > 0;
}

void AreaUnlockPopup::ShowPanel(LevelAreaView& areaView, std::function<void(const Area&)> unlock) {
    // Has to come before _coveredBubble is overwritten below, or the bubble hidden by the previous
    // panel would stay hidden.
    DestroyPanel();
    _panel = _services.Factory.Create<LevelAreaResourcesBubbleUnlockOnTapViewModel>(
        _services.Settings.LevelAreaResourcesBubbleUnlockOnTapTemplate, areaView.Owner());
    // Reads the area from the panel, so _panel->Area has to be set before the first call.
    auto showPrice = [this] { _panel->Init(*_panel->Area, _services.Configs, _services.Wallet); };
    _panel->Area = areaView.Area().shared_from_this();
    showPrice();
    _services.Wallet.OnCurrencyChanged.Add(*_panel, [showPrice](const std::string&) { showPrice(); });
    // The unlock step is the only thing that differs between resource areas and those of the park,
    // so Show passes it in.
    _panel->UnlockButtonClicked.Add(*this, [this, unlock = std::move(unlock)](const Area& area) {
        DestroyPanel();
        unlock(area);
        _services.Popups->HideEntityPopup();
    });
    // The panel replaces the bubble, which shows the same price.
    _coveredBubble = areaView.CurrentBubble();
    // Without a bubble the panel stays where the factory put it, and DestroyPanel has nothing to
    // show again.
    if (!_coveredBubble) return;
    _panel->Owner().SetLocalPosition(_coveredBubble->LocalPosition());
    _coveredBubble->SetActive(false);
}

void AreaUnlockPopup::Hide() {
    if (_panel && _limiter.CanClickArea(_panel->Area->Index)) DestroyPanel();
}

void AreaUnlockPopup::Update() {
    // Covers an area that was unlocked in another way while its panel was open.
    if (_panel && !IsForSale(*_panel->Area)) DestroyPanel();
}

// The park's areas can only be unlocked one after another, and are locked again when the event ends.
bool AreaUnlockPopup::IsForSale(const Area& area) const {
    // Other types are in turn at any time. A Twisted area is in turn only if it is the very object
    // the service names next, so when that pointer is null no such area is for sale.
    bool isInTurn =
        area.Config->AreaUnlockType != AreaUnlockType::Twisted || _twistedAreas.GetNextAreaToUnlock().get() == &area;
    return !area.IsUnlocked() && isInTurn;
}

void AreaUnlockPopup::DestroyPanel() {
    if (_panel) _panel->Owner().Destroy();
    // Clearing the field in the same step makes a second call harmless: it finds no bubble and
    // does nothing.
    if (Ref<Object> bubble = std::exchange(_coveredBubble, nullptr)) bubble->SetActive(true);
}

}  // namespace game
