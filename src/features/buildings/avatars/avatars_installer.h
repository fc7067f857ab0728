#pragma once

namespace engine {
class Container;
}

namespace game {

// The player's portraits.
void InstallAvatars(engine::Container& container);

}  // namespace game
