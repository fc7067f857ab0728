#pragma once

#include <stdexcept>

namespace engine {

// An error in an authored file. Names file, line and member.
class TemplateError : public std::runtime_error {
public:
    using std::runtime_error::runtime_error;
};

}  // namespace engine
