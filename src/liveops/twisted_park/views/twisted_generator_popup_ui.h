#pragma once

#include "ui/entity/popups/producer_popup_ui.h"

namespace game {

class IParkHealingLiveOpsService;
class ITwistedAreaServiceAdapter;
class IToasts;

// Handles a tap on a twisted source: shows its price, what it has made, or the price for ending its rest.
class TwistedGeneratorPopupUI final : public ProducerPopupUI {
public:
    TwistedGeneratorPopupUI(IParkHealingLiveOpsService& parkHealing, ITwistedAreaServiceAdapter& areas,
                            engine::Lazy<IToasts> toasts)
        : _parkHealing(parkHealing), _areas(areas), _toasts(toasts) {}

private:
    void OnShow(const EntityPtr& entity) override;
    void ShowPrice(const GameEntity& entity);
    RewardEntries PriceOfReload(const GameEntity& entity) const;

    const IParkHealingLiveOpsService& _parkHealing;
    const ITwistedAreaServiceAdapter& _areas;
    engine::Lazy<IToasts> _toasts;
};

}  // namespace game
