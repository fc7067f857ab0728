/*
 * Declares the call that binds the entity controller, its action classes and routes.
 */
#pragma once

namespace engine {
class Container;
}

namespace game {

void InstallEntityController(engine::Container& container);

}  // namespace game
