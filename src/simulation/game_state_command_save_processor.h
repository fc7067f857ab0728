#pragma once

#include "framework/commands/i_command_save_processor.h"
#include "simulation/game_state.h"

namespace game {

// How commands save the game: they only request it, and the save system saves once, later in the frame, however many
// commands have run.
class GameStateCommandSaveProcessor final : public ICommandSaveProcessor {
public:
    explicit GameStateCommandSaveProcessor(GameState& gameState) : _gameState(gameState) {}

    engine::Task<> SaveAsync() override {
        _gameState.IsDirty = true;
        return engine::DoneTask();
    }

private:
    GameState& _gameState;
};

}  // namespace game
