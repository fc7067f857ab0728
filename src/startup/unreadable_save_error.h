#pragma once

#include <stdexcept>

namespace game {

// There is a save, but it can't be loaded. It stays as it is.
class UnreadableSaveError : public std::runtime_error {
public:
    using std::runtime_error::runtime_error;
};

}  // namespace game
