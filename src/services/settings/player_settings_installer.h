#pragma once

namespace engine {
class Container;
}

namespace game {

// The player's settings: sound, music and language.
void InstallPlayerSettings(engine::Container& container);

}  // namespace game
