/*
 * Declares the function that registers the entity UI with a container.
 */
#pragma once

namespace engine {
class Container;
}

namespace game {

void InstallEntityUi(engine::Container& container);

}  // namespace game
