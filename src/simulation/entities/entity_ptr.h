#pragma once

#include <memory>
#include <vector>

namespace game {

class GameEntity;

// Shared, because events and waiting tasks may hold an entity longer than it is on the board.
using EntityPtr = std::shared_ptr<GameEntity>;
using Entities = std::vector<EntityPtr>;

}  // namespace game
