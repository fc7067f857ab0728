#pragma once

#include <exception>
#include <string_view>

#include "framework/loggers/log_level.h"

namespace game {

// The log for a service's diagnostics. Any thread may write. Messages of a level that is off are dropped, and writing
// never fails. Ask for a logger by its tag: Named<ISimpleLogger, "CMD">.
class ISimpleLogger {
public:
    virtual ~ISimpleLogger() = default;
    virtual void SetLogLevel(LogLevel mask) = 0;
    // To avoid building a costly message that would be dropped.
    virtual bool IsOn(LogLevel level) const = 0;
    virtual void Error(std::string_view message) = 0;
    virtual void Error(const std::exception_ptr& exception) = 0;
    virtual void Info(std::string_view message) = 0;
    virtual void Debug(std::string_view message) = 0;
    virtual void Warning(std::string_view message) = 0;
};

}  // namespace game
