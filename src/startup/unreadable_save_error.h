#pragma once

#include <stdexcept>
#include <string>
#include <string_view>

namespace game {

// There is a save, but it can't be loaded. It stays as it is.
class UnreadableSaveError : public std::runtime_error {
public:
    UnreadableSaveError(std::string_view key, const std::string& reason) : runtime_error(reason), Key(key) {}

    std::string_view Key;  // the key of the damaged text, from save_keys.h
};

}  // namespace game
