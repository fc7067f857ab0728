#pragma once

#include <stdexcept>

namespace engine {

// A fault in an authored file: names file, line and member.
class TemplateError : public std::runtime_error {
public:
    using std::runtime_error::runtime_error;
};

}  // namespace engine
