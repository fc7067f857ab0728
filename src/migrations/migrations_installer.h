#pragma once

namespace engine {
class Container;
}

namespace game {

// All steps since version 0, and their logger. Install it in the container of the save store.
void InstallMigrations(engine::Container& container);

}  // namespace game
