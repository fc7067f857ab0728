/*
 * Opens the purchase windows through the UI service, and gives each a callback that fills the
 * window with its data.
 */
#include "ui/entity/skip/purchase_windows.h"

#include "offers/paid_areas/ui/paid_area_view_model.h"
#include "ui/entity/skip/instant_complete_popup_view_model.h"
#include "ui/sequence/ui_service.h"

namespace game {

void PurchaseWindows::ShowInstantComplete(const EntityPtr& entity, const CurrencyEventData& analytics) {
    _ui.ShowWindow<InstantCompletePopupViewModel>(
        [entity, analytics](auto& window) { window.Init(entity, analytics); });
}

void PurchaseWindows::ShowInstantComplete(const EntityPtr& entity, const RewardEntries& price,
                                          const CurrencyEventData& analytics) {
    // The true marks the window as a generator's, so it shows the list of costs instead of one
    // price.
    _ui.ShowWindow<InstantCompletePopupViewModel>(
        [entity, price, analytics](auto& window) { window.Init(entity, price, analytics, true); });
}

void PurchaseWindows::ShowPaidArea(const LevelAreaConfig& area) {
    // The area is captured by reference, unlike the arguments above, so it must still exist when
    // the callback runs.
    _ui.ShowWindow<PaidAreaViewModel>([&area](auto& window) { window.SetArea(area); });
}

void PurchaseWindows::ShowTwistedPaidArea(const LevelAreaConfig& area) {
    _ui.ShowWindow<TwistedPaidAreaViewModel>([&area](auto& window) { window.SetArea(area); });
}

}  // namespace game
