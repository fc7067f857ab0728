#pragma once

namespace engine {
class Container;
}

namespace game {

// Rewards, currencies, experience and energy, with the handlers of their commands.
void InstallEconomy(engine::Container& container);

}  // namespace game
