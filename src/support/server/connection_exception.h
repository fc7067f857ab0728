#pragma once

#include <stdexcept>
#include <string>

namespace game {

// A server couldn't be reached. Start-up tells this from every other failure.
class ConnectionException : public std::runtime_error {
public:
    explicit ConnectionException(const std::string& message = "the connection failed") : std::runtime_error(message) {}
};

}  // namespace game
