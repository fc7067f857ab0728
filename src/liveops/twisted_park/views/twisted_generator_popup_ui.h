#pragma once

#include "ui/entity/popups/producer_popup_ui.h"

namespace game {

class IParkHealingLiveOpsService;
class ITwistedAreaServiceAdapter;
class IToasts;

// A tap on a twisted source: its price, what it has made, or what the end of its rest costs.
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
