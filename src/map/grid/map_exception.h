#pragma once

#include <stdexcept>

namespace game {

// The grid does not hold what a placement or removal expected.
class MapException : public std::runtime_error {
public:
    using std::runtime_error::runtime_error;
};

}  // namespace game
