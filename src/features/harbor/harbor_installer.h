#pragma once

namespace engine {
class Container;
}

namespace game {

// The ships and their cargo.
void InstallHarbor(engine::Container& container);

}  // namespace game
