#pragma once

namespace game {

class GameEntity;
class GameState;

// Whether a worker or a plain timer counts down the entity's time.
bool IsTimerTended(const GameState& state, const GameEntity& entity);
bool IsSuperWorkerTarget(const GameState& state, const GameEntity& entity);
bool IsSuperWorkerAtWork(const GameState& state, const GameEntity& superWorker);

}  // namespace game
