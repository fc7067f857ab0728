#pragma once

#include <stdexcept>
#include <string>

namespace game::support {

class ObjectDisposedException : public std::logic_error {
public:
    explicit ObjectDisposedException(const std::string& what) : std::logic_error(what + " has been disposed") {}
};

}  // namespace game::support
