/*
 * Fills the owner object with one tile for each combined resource of a price, showing the icon,
 * the amount held and the amount asked.
 */
#include "features/animals/ui/price_list.h"

#include <span>

#include "engine/scene/define_component.h"
#include "engine/scene/object.h"
#include "framework/rewards/reward_entry.h"
#include "save/config/i_config_manager.h"
#include "save/wallet/i_wallet.h"
#include "ui/counters/resource_availability_view_model.h"
#include "ui/entity/ui_view_factory.h"
#include "ui/view_models/icon_path.h"

DEFINE_COMPONENT(game::PriceList)

namespace game {

using namespace engine;

void PriceList::Show(std::span<const std::string> ids, std::span<const int> amounts) {
    Owner().DestroyChildren();
    for (const RewardEntry& price : CombineResources(ids, amounts)) {
        // The balance is passed as a number read at this moment, so nothing here follows later
        // changes in the wallet; call Show again to refresh.
        _factory->Create<ResourceAvailabilityViewModel>(_itemTemplate, Owner())
            .SetResource(IconPathOf(*_configs, price.ResourceID), _wallet->GetCurrencyAmount(price.ResourceID),
                         price.Amount);
    }
}

}  // namespace game
