#pragma once

namespace engine {
class Container;
}

namespace game {

// The islands that come and go with an event.
void InstallEventIslands(engine::Container& container);

}  // namespace game
