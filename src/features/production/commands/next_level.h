#pragma once

namespace game {

class GameEntity;
class IEntityCreator;

// Moves a collected producer to its next level: clears its rewards, and looks up the new costs, times and draws.
void GoToNextLevel(GameEntity& entity, IEntityCreator& creator);

}  // namespace game
