#pragma once

#include <cstdint>

namespace engine {

// Increases when objects or components of any tree are added, removed, moved or switched. As long as it stays the same,
// the results of a search through all scenes are still valid.
uint64_t TreeChanges();

}  // namespace engine
