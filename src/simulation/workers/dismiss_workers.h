#pragma once

namespace game {

class GameEntity;
class GameState;

// For an entity that leaves the board: its plain timers end, and its workers are free again.
void DismissWorkersOf(GameState& state, const GameEntity& entity);

}  // namespace game
