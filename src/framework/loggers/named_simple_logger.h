#pragma once

#include <atomic>
#include <string>

#include "framework/loggers/i_simple_logger.h"

namespace game {

// Writes to the engine's log, with its tag in front: "[CMD]: saved". Writes only levels that the global mask has, too.
class NamedSimpleLogger : public ISimpleLogger {
public:
    NamedSimpleLogger(std::string tag, LogLevel mask, LogLevel globalMask);

    void SetLogLevel(LogLevel mask) override;
    bool IsOn(LogLevel level) const override { return Has(_logLevel, level); }
    void Error(std::string_view message) override;
    void Error(const std::exception_ptr& exception) override;
    void Info(std::string_view message) override;
    void Debug(std::string_view message) override;
    void Warning(std::string_view message) override;

private:
    std::string Tagged(std::string_view message) const;

    const std::string _tag;
    const LogLevel _globalLogLevel;
    std::atomic<LogLevel> _logLevel;
};

}  // namespace game
