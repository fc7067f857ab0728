#pragma once

namespace engine {
class Container;
}

namespace game {

// The sections of the game's features. They stand in the save in the order in which they are bound.
void InstallSaveSections(engine::Container& container);

}  // namespace game
