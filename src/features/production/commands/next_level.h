#pragma once

namespace game {

class GameEntity;
class IEntityCreator;

// What every collected producer does: its rewards are gone, and costs, times and draws become those of the next level.
void GoToNextLevel(GameEntity& entity, IEntityCreator& creator);

}  // namespace game
