#pragma once

namespace engine {
class Container;
}

namespace game {

void InstallWorkers(engine::Container& container);

}  // namespace game
