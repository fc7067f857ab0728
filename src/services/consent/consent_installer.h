#pragma once

namespace engine {
class Container;
}

namespace game {

// The player's consent to analytics and ads.
void InstallConsent(engine::Container& container);

}  // namespace game
