#pragma once

#include <exception>
#include <string_view>

namespace game {

// How the support libraries and the network layer log; the caller chooses the tag. They accept having none.
class ILogger {
public:
    virtual ~ILogger() = default;
    virtual void Debug(std::string_view logTag, std::string_view message) = 0;
    virtual void Error(std::string_view logTag, std::string_view message) = 0;
    virtual void LogException(const std::exception_ptr& exception) = 0;
};

}  // namespace game
