#pragma once

namespace game {

class GameEntity;
class GameState;

// A worker of the pool or a plain timer counts the entity's time down.
bool IsTimerTended(const GameState& state, const GameEntity& entity);
bool IsSuperWorkerTarget(const GameState& state, const GameEntity& entity);
bool IsSuperWorkerAtWork(const GameState& state, const GameEntity& superWorker);

}  // namespace game
