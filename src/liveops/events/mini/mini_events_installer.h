#pragma once

namespace engine {
class Container;
}

namespace game {

// The short events with a ladder of rewards.
void InstallMiniEvents(engine::Container& container);

}  // namespace game
