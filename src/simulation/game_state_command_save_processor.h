#pragma once

#include "framework/commands/i_command_save_processor.h"
#include "simulation/game_state.h"

namespace game {

// The game's save step: the save system writes once, later in the frame, however many commands have run.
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
