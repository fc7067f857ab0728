/*
 * Declares the function that binds the lottery's classes to a container.
 */
#pragma once

namespace engine {
class Container;
}

namespace game {

void InstallLottery(engine::Container& container);

}  // namespace game
