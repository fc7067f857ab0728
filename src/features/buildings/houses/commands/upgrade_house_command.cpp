#include "features/buildings/houses/commands/upgrade_house_command.h"

#include <stdexcept>

#include "engine/records/define.h"
#include "engine/strings/format.h"
#include "features/buildings/houses/house_rank.h"
#include "framework/commands/command_context.h"
#include "framework/events/catalogue/building_events.h"
#include "framework/events/i_event_provider.h"
#include "save/config/entities/building_configs.h"
#include "save/entities/entity_dirty_collection.h"
#include "services/analytics/analytics_service.h"
#include "simulation/components/building_components.h"
#include "simulation/entities/game_entity.h"
#include "simulation/entities/i_entity_processor.h"
#include "simulation/game_state.h"
#include "simulation/requests/view_destroy_methods.h"

DEFINE_RECORD(game::UpgradeHouseCommand)

namespace game {

using namespace engine;

namespace {

int RatingOf(const GameEntity& part, const HouseRankUpgradeConfig* upgrades) {
    for (size_t i = 0; upgrades && i < upgrades->ResourceIDs.size(); ++i) {
        if (upgrades->ResourceIDs[i] == part.Id()) return upgrades->RatingAmounts.at(i);
    }
    throw std::invalid_argument(Format("{0} adds no rating to this house", part));
}

}  // namespace

Task<> UpgradeHouseCommandHandler::Process(UpgradeHouseCommand& command, const CommandContext&) {
    const EntityPtr& part = command.PartEntity;
    const EntityPtr& entity = command.HouseEntity;
    auto& house = entity->Get<HouseComponent>();

    house.RankProgress += RatingOf(*part, house.UpgradeConfig);
    while (!IsAtTopRank(house) && house.RankProgress >= RequiredRatingOf(*entity)) {
        house.RankProgress -= RequiredRatingOf(*entity);
        ++house.Rank;
        _events.Trigger<HouseUpgradedEvent>(entity);
        _analytics.SendBuildingUpgrade(entity->Id(), "level", house.Rank + 1, {}, {});
    }
    _state.DirtyStates.Add(entity, EntityDirtyState::Update);

    _entities.Destroy(part).WithView(UpgradeHouseDestroyMethod{entity->View}).Destroy();
    _events.Trigger<HouseUpgradedEvent>(entity);
    _analytics.EntitiesRemovedHandler(part->Id(), 1, part->IsActive, "upgrade_house");
    co_return;
}

}  // namespace game
