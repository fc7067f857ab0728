#pragma once

#include <stdexcept>
#include <string>
#include <string_view>

namespace engine {

// Data that can't be read or written: what() says where and why.
class DataError : public std::runtime_error {
public:
    DataError(const std::string& place, const std::string& reason)
        : std::runtime_error(place.empty() ? reason : place + ": " + reason) {}
};

}  // namespace engine
