#pragma once

namespace engine {
class Container;
}

namespace game {

// Animals, their aviaries and their food.
void InstallZoo(engine::Container& container);

}  // namespace game
