/*
 * Lets callers open purchase windows through an interface, without knowing the view models behind
 * them.
 */
#pragma once

#include "ui/entity/i_purchase_windows.h"

namespace game {

class UIService;

class PurchaseWindows final : public IPurchaseWindows {
public:
    explicit PurchaseWindows(UIService& ui) : _ui(ui) {}

    void ShowInstantComplete(const EntityPtr& entity, const CurrencyEventData& analytics) override;
    void ShowInstantComplete(const EntityPtr& entity, const RewardEntries& price,
                             const CurrencyEventData& analytics) override;
    void ShowPaidArea(const LevelAreaConfig& area) override;
    void ShowTwistedPaidArea(const LevelAreaConfig& area) override;

private:
    // Not owned, so the service has to outlive this object.
    UIService& _ui;
};

}  // namespace game
