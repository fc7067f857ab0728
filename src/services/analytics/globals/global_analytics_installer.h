#pragma once

namespace engine {
class Container;
}

namespace game {

// The parameters that go with every analytics event, and the frame rate.
void InstallGlobalAnalytics(engine::Container& container);

}  // namespace game
