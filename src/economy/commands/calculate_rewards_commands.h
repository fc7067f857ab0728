#pragma once

#include "framework/commands/i_command_handler.h"
#include "simulation/entities/entity_ptr.h"

// These commands fill the reward lists of an entity. If a list has content already, it stays as it is, unless the
// command forces a new one.
namespace game {

class GameState;
class RewardProcessor;

// Draws the rewards that the entity pays. The caller must have the entity saved.
struct CalculateEntityRewardsCommand {
    EntityPtr Entity;
    bool ForceRecalculation = false;
    RECORD(CalculateEntityRewardsCommand, Entity, ForceRecalculation)
};

class CalculateEntityRewardsCommandHandler final : public ICommandHandler<CalculateEntityRewardsCommand> {
public:
    explicit CalculateEntityRewardsCommandHandler(RewardProcessor& rewards) : _rewards(rewards) {}
    engine::Task<> Process(CalculateEntityRewardsCommand& command, const CommandContext&) override;

private:
    RewardProcessor& _rewards;
};

// Lists what a choice collection offers.
struct CalculateChoiceRewardsCommand {
    EntityPtr Entity;
    bool ForceRecalculation = false;
    RECORD(CalculateChoiceRewardsCommand, Entity, ForceRecalculation)
};

class CalculateChoiceRewardsCommandHandler final : public ICommandHandler<CalculateChoiceRewardsCommand> {
public:
    CalculateChoiceRewardsCommandHandler(RewardProcessor& rewards, GameState& state)
        : _rewards(rewards), _state(state) {}
    engine::Task<> Process(CalculateChoiceRewardsCommand& command, const CommandContext&) override;

private:
    RewardProcessor& _rewards;
    GameState& _state;
};

// Draws what a selection collection offers.
struct CalculateSelectionRewardsCommand {
    EntityPtr Entity;
    bool ForceRecalculation = false;
    RECORD(CalculateSelectionRewardsCommand, Entity, ForceRecalculation)
};

class CalculateSelectionRewardsCommandHandler final : public ICommandHandler<CalculateSelectionRewardsCommand> {
public:
    CalculateSelectionRewardsCommandHandler(RewardProcessor& rewards, GameState& state)
        : _rewards(rewards), _state(state) {}
    engine::Task<> Process(CalculateSelectionRewardsCommand& command, const CommandContext&) override;

private:
    RewardProcessor& _rewards;
    GameState& _state;
};

}  // namespace game
