#pragma once

#include <exception>
#include <string_view>

#include "framework/loggers/log_level.h"

namespace game {

// Where a service writes its diagnostics. Any thread may write; a message whose level is off is dropped, and writing
// never fails. Take one by its tag: Named<ISimpleLogger, "CMD">.
class ISimpleLogger {
public:
    virtual ~ISimpleLogger() = default;
    virtual void SetLogLevel(LogLevel mask) = 0;
    // For messages that are costly to make.
    virtual bool IsOn(LogLevel level) const = 0;
    virtual void Error(std::string_view message) = 0;
    virtual void Error(const std::exception_ptr& exception) = 0;
    virtual void Info(std::string_view message) = 0;
    virtual void Debug(std::string_view message) = 0;
    virtual void Warning(std::string_view message) = 0;
};

}  // namespace game
