#pragma once

namespace engine {
class Container;
}

namespace game {

// Rewarded ads.
void InstallAds(engine::Container& container);

}  // namespace game
