#pragma once

namespace engine {
class Container;
}

namespace game {

// The settings in content/settings for the board's systems and views.
void InstallSystemSettings(engine::Container& container);

}  // namespace game
