#pragma once

#include <stdexcept>
#include <string>
#include <string_view>

namespace engine {

// Thrown for data that can't be read or written: what() tells where and why.
class DataError : public std::runtime_error {
public:
    DataError(const std::string& place, const std::string& reason)
        : std::runtime_error(place.empty() ? reason : place + ": " + reason) {}
};

}  // namespace engine
