#pragma once

namespace engine {
class Container;
}

namespace game {

// Every step from version 0 on, and their logger. Belongs in the container of the save store.
void InstallMigrations(engine::Container& container);

}  // namespace game
