#pragma once

namespace engine {
class Container;
}

namespace game {

// The map's settings and services. The scene brings the templates Map/CameraRig and Map/Map.
void InstallMap(engine::Container& container);

}  // namespace game
