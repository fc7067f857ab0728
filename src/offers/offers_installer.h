#pragma once

namespace engine {
class Container;
}

namespace game {

// Presents, the piggy bank, offers on the board and paid areas.
void InstallOffers(engine::Container& container);

}  // namespace game
