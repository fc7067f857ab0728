#pragma once

#include "framework/commands/i_command_handler.h"
#include "simulation/entities/entity_ptr.h"

// What the player chooses among the AvailableRewards of a collection.
namespace game {

class GameState;

// Takes one reward of a choice collection. Only the first choice counts.
struct SelectEntityRewardCommand {
    EntityPtr Entity;
    int RewardIndex = 0;
    RECORD(SelectEntityRewardCommand, Entity, RewardIndex)
};

class SelectEntityRewardCommandHandler final : public ICommandHandler<SelectEntityRewardCommand> {
public:
    explicit SelectEntityRewardCommandHandler(GameState& state) : _state(state) {}
    engine::Task<> Process(SelectEntityRewardCommand& command, const CommandContext&) override;

private:
    GameState& _state;
};

// Marks a reward of a selection collection. The window must prevent double marks, and too many of them.
struct AddSelectionEntityRewardCommand {
    EntityPtr Entity;
    int RewardIndex = 0;
    RECORD(AddSelectionEntityRewardCommand, Entity, RewardIndex)
};

class AddSelectionEntityRewardCommandHandler final : public ICommandHandler<AddSelectionEntityRewardCommand> {
public:
    explicit AddSelectionEntityRewardCommandHandler(GameState& state) : _state(state) {}
    engine::Task<> Process(AddSelectionEntityRewardCommand& command, const CommandContext&) override;

private:
    GameState& _state;
};

struct RemoveSelectionEntityRewardCommand {
    EntityPtr Entity;
    int RewardIndex = 0;
    RECORD(RemoveSelectionEntityRewardCommand, Entity, RewardIndex)
};

class RemoveSelectionEntityRewardCommandHandler final : public ICommandHandler<RemoveSelectionEntityRewardCommand> {
public:
    explicit RemoveSelectionEntityRewardCommandHandler(GameState& state) : _state(state) {}
    engine::Task<> Process(RemoveSelectionEntityRewardCommand& command, const CommandContext&) override;

private:
    GameState& _state;
};

// Confirms the marked rewards: the collection will pay these. Only the first confirmation counts.
struct SetSelectionEntityRewardCommand {
    EntityPtr Entity;
    RECORD(SetSelectionEntityRewardCommand, Entity)
};

class SetSelectionEntityRewardCommandHandler final : public ICommandHandler<SetSelectionEntityRewardCommand> {
public:
    explicit SetSelectionEntityRewardCommandHandler(GameState& state) : _state(state) {}
    engine::Task<> Process(SetSelectionEntityRewardCommand& command, const CommandContext&) override;

private:
    GameState& _state;
};

}  // namespace game
