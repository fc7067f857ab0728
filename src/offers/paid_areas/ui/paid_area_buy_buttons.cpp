/*
 * Handles a press on the buy button of a paid area: BuyArea asks the derived class to unlock the
 * area, waits, and closes the window on success. One button grants the area as a product, the
 * other unlocks it through the entity controller and also shows a price.
 */
#include "offers/paid_areas/ui/paid_area_buy_buttons.h"

#include <memory>

#include "controllers/i_entity_controller.h"
#include "engine/container/container.h"
#include "engine/scene/define_component.h"
#include "engine/scene/object.h"
#include "framework/rewards/reward_entry.h"
#include "liveops/twisted_park/i_park_healing_live_ops_service.h"
#include "map/areas/area.h"
#include "offers/paid_areas/paid_area_service.h"
#include "offers/products/area_product.h"
#include "save/config/world/map_configs.h"
#include "save/constants.h"
#include "ui/windows/animated_window_base.h"

DEFINE_COMPONENT(game::BasePaidAreaBuyButtonViewModel)
DEFINE_COMPONENT(game::PaidAreaBuyButtonViewModel)
DEFINE_COMPONENT(game::PaidAreaResourcesBuyButtonViewModel)

namespace game {

using namespace engine;

void BasePaidAreaBuyButtonViewModel::Init(const LevelAreaConfig& config, AnimatedWindowBase& window) {
    _config = &config;
    _window = window;
}

Task<> BasePaidAreaBuyButtonViewModel::BuyArea() {
    Ref<AnimatedWindowBase> window = _window;
    // A window that is already closing takes no second purchase. The same check covers a button
    // before Init.
    if (!window || window->IsClosing) co_return;
    bool isDone = co_await Unlock(_config);
    // The window may have closed or gone away during the wait, so it is checked again.
    if (isDone && window && window->Owner().IsActive()) window->Close();
}

Task<bool> PaidAreaBuyButtonViewModel::Unlock(const LevelAreaConfig* config) {
    std::unique_ptr<AreaProduct> product = _container->Build<AreaProduct>(config->Index, config->Id);
    // False keeps the window open.
    if (!product->CanAdd()) co_return false;
    co_await product->AddReward();
    co_return true;
}

void PaidAreaResourcesBuyButtonViewModel::Construct(IEntityController& controller, PaidAreaService& areas) {
    _controller = &controller;
    _areas = &areas;
}

void PaidAreaResourcesBuyButtonViewModel::Init(const LevelAreaConfig& config, AnimatedWindowBase& window) {
    BasePaidAreaBuyButtonViewModel::Init(config, window);
    const auto* priced = dynamic_cast<const ResourcesLevelAreaConfig*>(&config);
    // Without a list of costs, Price keeps its earlier value.
    if (!priced || !priced->UnlockResourcesIds) return;
    for (const RewardEntry& cost : CombineResources(*priced->UnlockResourcesIds, priced->UnlockResourcesValues)) {
        // Price is a single number, so costs in other resources aren't shown.
        if (cost.ResourceID == Constants::kHardCurrencyId) Price = cost.Amount;
    }
}

Task<bool> PaidAreaResourcesBuyButtonViewModel::Unlock(const LevelAreaConfig* config) {
    std::shared_ptr<Area> area = _areas->GetArea(config->Id);
    if (area) co_await _controller->UnlockArea(config->Index);
    // If the map has no such area, there is nothing to unlock and the window may close. Otherwise
    // the area's own state decides, so a failed unlock leaves the window open.
    co_return !area || area->IsUnlocked();
}

}  // namespace game
