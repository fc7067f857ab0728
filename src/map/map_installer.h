#pragma once

namespace engine {
class Container;
}

namespace game {

// The map's settings and services. The templates Map/CameraRig and Map/Map are part of the scene.
void InstallMap(engine::Container& container);

}  // namespace game
