#pragma once

namespace engine {
class Container;
}

namespace game {

// What all events share: their status, triggers and calendar.
void InstallLiveOps(engine::Container& container);

}  // namespace game
