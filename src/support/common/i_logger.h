#pragma once

#include <exception>
#include <string_view>

namespace game {

// The logger of the support libraries and the network layer. The caller chooses the tag. They also work without a
// logger.
class ILogger {
public:
    virtual ~ILogger() = default;
    virtual void Debug(std::string_view logTag, std::string_view message) = 0;
    virtual void Error(std::string_view logTag, std::string_view message) = 0;
    virtual void LogException(const std::exception_ptr& exception) = 0;
};

}  // namespace game
