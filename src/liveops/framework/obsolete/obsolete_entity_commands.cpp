#include "liveops/framework/obsolete/obsolete_entity_commands.h"

#include "economy/rewards/reward_processor.h"
#include "engine/records/define.h"
#include "engine/strings/format.h"
#include "liveops/framework/obsolete/obsolete_records.h"
#include "map/i_map.h"
#include "save/config/entities/game_entity_config.h"
#include "save/config/i_config_manager.h"
#include "save/config/world/reward_configs.h"
#include "simulation/entities/game_entity.h"
#include "simulation/entities/i_entity_processor.h"

DEFINE_RECORD(game::AddObsoleteEntitiesCommand)
DEFINE_RECORD(game::CalculateEntityObsoleteRewardsCommand)
DEFINE_RECORD(game::ReplaceObsoleteEntityCommand)

namespace game {

using namespace engine;

namespace {

constexpr std::string_view kReplaceAction = "replace_obsolete_entity";

}  // namespace

RewardEntries ReplacementOf(const GameEntityConfig& entity, const IConfigManager& configs, RewardProcessor& rewards) {
    if (entity.ReplaceObsoleteReward.empty()) return {};
    const auto* unit = configs.Get<RewardUnitConfig>(entity.ReplaceObsoleteReward);
    if (!unit) throw std::out_of_range(Format("the ReplaceObsoleteReward of {0} is no RewardUnitConfig", entity.Id));
    RewardEntries replacement = RewardEntryUtils::CreateList(unit->Items, unit->TotalCounts);
    rewards.PreProcessRewards(replacement);
    return replacement;
}

Task<> AddObsoleteEntitiesCommandHandler::Process(AddObsoleteEntitiesCommand& command, const CommandContext&) {
    for (const EntityPtr& entity : command.Entities) _records.Add(*entity);
    co_return;
}

Task<> CalculateEntityObsoleteRewardsCommandHandler::Process(CalculateEntityObsoleteRewardsCommand& command,
                                                             const CommandContext&) {
    const GameEntity& entity = *command.Entity;
    ObsoleteEntityData* record = _records.Find(entity.Index);
    if (!record) record = &_records.Add(entity);
    if (record->Rewards.empty())
        ObsoleteRecords::SetRewards(*record, ReplacementOf(*entity.Config, _configs, _rewards));
    co_return;
}

Task<> ReplaceObsoleteEntityCommandHandler::Process(ReplaceObsoleteEntityCommand& command, const CommandContext&) {
    const EntityPtr& entity = command.Entity;
    // Before the entity is destroyed: this throws if there is no record, and the entity then stays.
    RewardEntries rewards;
    if (!entity->Config->ReplaceObsoleteReward.empty()) rewards = _records.TakeOut(*entity);
    _entities.Destroy(entity).WithView(InstantDestroyMethod{}).WithAnalytics(kReplaceAction).Destroy();
    for (const RewardEntry& reward : rewards) {
        for (int unit = 0; unit < reward.Amount; ++unit) CreateNear(reward.ResourceID, entity->Position());
    }
    co_return;
}

void ReplaceObsoleteEntityCommandHandler::CreateNear(const std::string& id, Vector2Int origin) {
    const auto* config = _configs.Get<GameEntityConfig>(id);
    if (!config) throw std::out_of_range(Format("the replacement {0} is no entity", id));
    std::optional<Vector2Int> cell = _map.GetClosestEmptyCellIndex(origin, {}, {config->SizeX, config->SizeY});
    if (!cell) throw std::runtime_error(Format("there is no room for the replacement {0}", id));
    FlyToPositionSpawnMethod flight{_map.GetWorldPositionByCellIndex(origin).value().XY()};
    _entities.Create(id, cell->X, cell->Y).WithView(flight).WithAnalytics(kReplaceAction).Build();
}

}  // namespace game
