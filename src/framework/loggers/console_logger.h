#pragma once

#include <atomic>
#include <string>

#include "framework/loggers/i_simple_logger.h"

namespace game {

// Writes lines with date and uptime to standard output, for tools and library code that run without the engine's log.
class ConsoleLogger : public ISimpleLogger {
public:
    // The prefix begins every line; no separator follows it.
    ConsoleLogger(std::string prefix, LogLevel logLevel);

    void SetLogLevel(LogLevel mask) override { _logLevel = mask; }
    bool IsOn(LogLevel level) const override { return Has(_logLevel, level); }
    void Error(std::string_view message) override;
    void Error(const std::exception_ptr& exception) override;
    void Info(std::string_view message) override;
    void Debug(std::string_view message) override;
    void Warning(std::string_view message) override;

private:
    void Write(LogLevel level, std::string_view word, std::string_view message) const;

    const std::string _prefix;
    std::atomic<LogLevel> _logLevel;
};

}  // namespace game
