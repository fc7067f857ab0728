#pragma once

#include <string>

#include "engine/tasks/task.h"

namespace game {

class GameState;
class ICommandsProcessor;
class IProducingService;

// What the player does with a character.
class CharacterActions {
public:
    CharacterActions(GameState& state, IProducingService& production, ICommandsProcessor& commands)
        : _state(state), _production(production), _commands(commands) {}

    engine::Task<> StartCharacterProducing(int x, int y, std::string productID);
    // Doesn't wait until the rewards are dropped. If that fails, this doesn't.
    engine::Task<> FinishCharacterProducing(int x, int y);
    engine::Task<> CollectCharacterExploredRewards(int x, int y);

private:
    GameState& _state;
    IProducingService& _production;
    ICommandsProcessor& _commands;
};

}  // namespace game
