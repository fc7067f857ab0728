/*
 * Formats a message as one line and writes it to standard output. The public methods only choose
 * the level and its word. Write checks the mask, puts prefix, UTC time and uptime in front, and
 * sends the line. The mask is atomic, so it may change while other threads write.
 */
#include "framework/loggers/console_logger.h"

#include <cstdio>
#include <ctime>
#include <utility>

#include "engine/log/log.h"

namespace game {
namespace {

// Milliseconds since the system started; wraps after 24.9 days.
int32_t TickCount() {
    timespec time{};
    clock_gettime(CLOCK_MONOTONIC, &time);
    // The step through uint32_t keeps the low 32 bits, so 2147483648 ms comes out as -2147483648
    // and counts up from there.
    return static_cast<int32_t>(static_cast<uint32_t>(time.tv_sec * 1000ll + time.tv_nsec / 1000000));
}

std::string UtcNow() {
    std::time_t now = std::time(nullptr);
    std::tm utc{};
    gmtime_r(&now, &utc);
    char text[32];
    // strftime returns the number of characters written, 19 for this format, which becomes the
    // string's length.
    return {text, std::strftime(text, sizeof text, "%m/%d/%Y %H:%M:%S", &utc)};
}

}  // namespace

ConsoleLogger::ConsoleLogger(std::string prefix, LogLevel logLevel) : _prefix(std::move(prefix)), _logLevel(logLevel) {}

void ConsoleLogger::Error(std::string_view message) { Write(LogLevel::Error, "ERROR", message); }
void ConsoleLogger::Error(const std::exception_ptr& exception) {
    Write(LogLevel::Error, "ERROR", engine::FullTextOf(exception));
}
void ConsoleLogger::Info(std::string_view message) { Write(LogLevel::Info, "INFO", message); }
void ConsoleLogger::Debug(std::string_view message) { Write(LogLevel::Debug, "DEBUG", message); }
void ConsoleLogger::Warning(std::string_view message) { Write(LogLevel::Warning, "Warning", message); }

void ConsoleLogger::Write(LogLevel level, std::string_view word, std::string_view message) const {
    if (!IsOn(level)) return;
    std::string line = _prefix + UtcNow() + "|" + std::to_string(TickCount()) + " ";
    line.append(word).append(": ").append(message).append("\n");
    // A single call, so that lines of different threads don't mix.
    std::fwrite(line.data(), 1, line.size(), stdout);
}

}  // namespace game
