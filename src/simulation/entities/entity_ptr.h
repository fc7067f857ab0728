#pragma once

#include <memory>
#include <vector>

namespace game {

class GameEntity;

// Shared: events and waiting tasks may outlive an entity's time on the board.
using EntityPtr = std::shared_ptr<GameEntity>;
using Entities = std::vector<EntityPtr>;

}  // namespace game
