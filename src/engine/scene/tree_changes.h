#pragma once

#include <cstdint>

namespace engine {

// Grows with every change of any tree: objects and components that come, go, move or are switched. Whoever has searched
// all scenes needs to do so again only then.
uint64_t TreeChanges();

}  // namespace engine
