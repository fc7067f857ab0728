/*
 * Fills the price bubble of a zoo building: a row for each resource, the build time, the name and
 * the reason that forbids building, if there is one.
 */
#include "features/animals/ui/bubbles/build_bubble_view_model.h"

#include "engine/scene/define_component.h"
#include "engine/scene/object.h"
#include "engine/time/time_span.h"
#include "features/animals/zoo_queries.h"
#include "framework/rewards/reward_entry.h"
#include "save/config/entities/zoo_configs.h"
#include "save/config/entity_type.h"
#include "save/config/i_config_manager.h"
#include "save/wallet/i_wallet.h"
#include "save/wallet/lack.h"
#include "simulation/entities/game_entity.h"
#include "ui/counters/resource_view_model_behaviour.h"
#include "ui/entity/ui_view_factory.h"
#include "ui/view_models/icon_path.h"

DEFINE_COMPONENT(game::BuildBubbleViewModel)

namespace game {

using namespace engine;

void BuildBubbleViewModel::SetEntity(const GameEntity& building) {
    // Must precede ConfigAs below, which asks for the config type of a zoo building.
    if (building.Type != EntityType::ZooBuilding) return;
    const auto& config = building.ConfigAs<ZooBuildingConfig>();
    for (const RewardEntry& price : CombineResources(config.BuildResourceIDs, config.BuildResourceValues)) {
        // Each call adds rows under the parent and removes none, so call SetEntity once per
        // bubble.
        auto& row = _factory->Create<ResourceViewModelBehaviour>(resourceTemplate, *resourceParent);
        // Owned and needed amounts are read at this moment; no wallet subscription refreshes them.
        row.SetCount(_wallet->GetCurrencyAmount(price.ResourceID));
        row.SetTarget(price.Amount);
        row.Icon = IconPathOf(*_configs, price.ResourceID);
    }
    const TimeSpan duration = TimeSpan::FromSeconds(config.BuildTime);
    // Both parts get the full duration, as nothing has elapsed yet: a BuildTime of 90 gives 90
    // seconds twice.
    BuildTime = TimeInfo{duration, duration};
    WhyNotBuild = FirstLack(*_wallet, config.BuildResourceIDs, config.BuildResourceValues);
    Name = config.Name;
}

}  // namespace game
