#pragma once

#include "engine/math/vector.h"
#include "framework/commands/i_command_handler.h"
#include "framework/rewards/reward_entry.h"
#include "simulation/entities/entity_ptr.h"

namespace game {

class IConfigManager;
class IEntityProcessor;
class IMap;
class ObsoleteRecords;
class RewardProcessor;
struct GameEntityConfig;

// What the player gets for such an entity, with placeholders resolved. Empty when its config names no reward.
RewardEntries ReplacementOf(const GameEntityConfig& entity, const IConfigManager& configs, RewardProcessor& rewards);

// Creates a record for each entity. The caller passes only entities without one.
struct AddObsoleteEntitiesCommand {
    game::Entities Entities;
    RECORD(AddObsoleteEntitiesCommand, Entities)
};

class AddObsoleteEntitiesCommandHandler final : public ICommandHandler<AddObsoleteEntitiesCommand> {
public:
    explicit AddObsoleteEntitiesCommandHandler(ObsoleteRecords& records) : _records(records) {}
    engine::Task<> Process(AddObsoleteEntitiesCommand& command, const CommandContext&) override;

private:
    ObsoleteRecords& _records;
};

// Chooses what the player will get for the entity. This is done only once.
struct CalculateEntityObsoleteRewardsCommand {
    EntityPtr Entity;
    RECORD(CalculateEntityObsoleteRewardsCommand, Entity)
};

class CalculateEntityObsoleteRewardsCommandHandler final
    : public ICommandHandler<CalculateEntityObsoleteRewardsCommand> {
public:
    CalculateEntityObsoleteRewardsCommandHandler(ObsoleteRecords& records, IConfigManager& configs,
                                                 RewardProcessor& rewards)
        : _records(records), _configs(configs), _rewards(rewards) {}
    engine::Task<> Process(CalculateEntityObsoleteRewardsCommand& command, const CommandContext&) override;

private:
    ObsoleteRecords& _records;
    const IConfigManager& _configs;
    RewardProcessor& _rewards;
};

// Destroys the entity and its record, and creates the record's rewards around its cell.
struct ReplaceObsoleteEntityCommand {
    EntityPtr Entity;
    RECORD(ReplaceObsoleteEntityCommand, Entity)
};

class ReplaceObsoleteEntityCommandHandler final : public ICommandHandler<ReplaceObsoleteEntityCommand> {
public:
    ReplaceObsoleteEntityCommandHandler(ObsoleteRecords& records, IConfigManager& configs, IEntityProcessor& entities,
                                        IMap& map)
        : _records(records), _configs(configs), _entities(entities), _map(map) {}
    engine::Task<> Process(ReplaceObsoleteEntityCommand& command, const CommandContext&) override;

private:
    void CreateNear(const std::string& id, engine::Vector2Int origin);

    ObsoleteRecords& _records;
    const IConfigManager& _configs;
    IEntityProcessor& _entities;
    const IMap& _map;
};

}  // namespace game
