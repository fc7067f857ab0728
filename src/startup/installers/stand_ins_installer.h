#pragma once

namespace engine {
class Container;
}

namespace game {

// The neutral answers of features that don't exist yet. A feature replaces its line with its own service.
void InstallStandIns(engine::Container& container);

}  // namespace game
