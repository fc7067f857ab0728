#pragma once

#include <cstdint>
#include <exception>
#include <functional>
#include <string>
#include <string_view>

// The engine's log. Entries may come from any thread; hooks are called only on the game's thread.
namespace engine {

enum class LogKind : uint8_t { Info, Warning, Error, Assert, Exception };

struct LogEntry {
    LogKind Kind = LogKind::Info;
    std::string Text;
    std::string StackTrace;  // exceptions only, where there is one
    std::string Context;     // the name of the object that the entry is about, or empty
};

void LogInfo(std::string text, std::string_view context = {});
void LogWarning(std::string text, std::string_view context = {});
void LogError(std::string text, std::string_view context = {});
void LogAssert(std::string text, std::string_view context = {});
void LogException(const std::exception_ptr& exception, std::string_view context = {});

// "invalid_argument: no such cell": the exception's class and message.
std::string DescribeException(const std::exception_ptr& exception);
// The same, followed by the calls that led to the exception.
std::string FullTextOf(const std::exception_ptr& exception);

// Called for every entry while it exists. Entries that a hook logs itself don't call it again.
class LogHook {
public:
    explicit LogHook(std::function<void(const LogEntry&)> hear);
    ~LogHook();
    LogHook(const LogHook&) = delete;
    LogHook& operator=(const LogHook&) = delete;

private:
    friend class LogHub;
    std::function<void(const LogEntry&)> _hear;
    bool _hearing = false;
};

// Called by the frame loop. Passes the entries of other threads to the hooks.
void DeliverLogOfOtherThreads();

// Whether entries are also written to standard error (on from the start).
void SetLogToConsole(bool on);

}  // namespace engine
