#pragma once

namespace engine {
class Container;
}

namespace game {

// The assets of content/settings that tune the board's systems and views.
void InstallSystemSettings(engine::Container& container);

}  // namespace game
