#pragma once

#include <stdexcept>

namespace game {

// The save is of a format that only a later version of the game knows. Loading it would drop what is new in it.
class NewerSaveError : public std::runtime_error {
public:
    using std::runtime_error::runtime_error;
};

}  // namespace game
