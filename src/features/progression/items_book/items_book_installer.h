#pragma once

namespace engine {
class Container;
}

namespace game {

// The book of all that the player has found.
void InstallItemsBook(engine::Container& container);

}  // namespace game
