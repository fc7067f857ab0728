#include "ui/entity/skip/purchase_windows.h"

#include "ui/entity/skip/instant_complete_popup_view_model.h"
#include "ui/sequence/ui_service.h"

namespace game {

void PurchaseWindows::ShowInstantComplete(const EntityPtr& entity, const CurrencyEventData& analytics) {
    _ui.ShowWindow<InstantCompletePopupViewModel>(
        [entity, analytics](auto& window) { window.Init(entity, analytics); });
}

void PurchaseWindows::ShowPaidArea(const LevelAreaConfig&) { SkipMissingWindow("PaidAreaViewModel"); }

void PurchaseWindows::ShowTwistedPaidArea(const LevelAreaConfig&) { SkipMissingWindow("TwistedPaidAreaViewModel"); }

}  // namespace game
