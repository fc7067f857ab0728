#pragma once

#include <stdexcept>

namespace game {

// Thrown when the grid doesn't contain what was to be placed or removed.
class MapException : public std::runtime_error {
public:
    using std::runtime_error::runtime_error;
};

}  // namespace game
