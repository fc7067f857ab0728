/*
 * Prints log entries to standard error on the thread that logs them, and hands them to the hooks
 * on the game's thread. One LogHub holds the hooks and settings; an entry from another thread
 * waits in its queue until DeliverLogOfOtherThreads is called. The hook list has no lock, so hooks
 * must be made and destroyed, and waiting entries delivered, on the game's thread.
 */
#include "engine/log/log.h"

#include <cxxabi.h>

#include <algorithm>
#include <atomic>
#include <cstdio>
#include <cstdlib>
#include <memory>
#include <mutex>
#include <thread>
#include <vector>

#include "engine/log/console_log.h"
#include "engine/log/stack_trace.h"

namespace engine {

class LogHub {
public:
    void Write(LogEntry entry) {
        if (_toConsole && entry.Kind >= _leastOnConsole) Print(entry);
        if (std::this_thread::get_id() == _gameThread) {
            Deliver(entry);
        } else {
            std::lock_guard lock(_mutex);
            _waiting.push_back(std::move(entry));
        }
    }

    void DeliverWaiting() {
        std::vector<LogEntry> entries;
        {
            std::lock_guard lock(_mutex);
            // Takes the whole queue at once, so that the lock isn't held while hooks run and other
            // threads can go on logging.
            entries.swap(_waiting);
        }
        for (const LogEntry& entry : entries) Deliver(entry);
    }

    void Add(LogHook* hook) { _hooks.push_back(hook); }
    // Only empties the slot, since Deliver may be going through the list by index. If A of A, B, C
    // goes away during its call, B keeps index 1; erasing A would make the loop skip B.
    void Remove(LogHook* hook) { std::ranges::replace(_hooks, hook, nullptr); }
    void ToConsole(bool on) { _toConsole = on; }
    void ToConsole(LogKind least) { _leastOnConsole = least; }

private:
    static void Print(const LogEntry& entry) {
        static constexpr const char* kMarks[] = {"", "warning: ", "error: ", "assertion: ", "exception: "};
        // The marks follow the order of LogKind, from Info at 0 to Exception at 4.
        const char* mark = kMarks[static_cast<int>(entry.Kind)];
        if (entry.Context.empty()) {
            std::fprintf(stderr, "%s%s\n", mark, entry.Text.c_str());
        } else {
            std::fprintf(stderr, "%s%s (%s)\n", mark, entry.Text.c_str(), entry.Context.c_str());
        }
        std::fputs(entry.StackTrace.c_str(), stderr);
    }

    void Deliver(const LogEntry& entry) {
        // By index, since a hook may add or remove hooks.
        ++_delivering;
        for (size_t i = 0; i < _hooks.size(); ++i) {
            LogHook* hook = _hooks[i];
            // An entry that a hook logs comes back here in a nested call; _hearing keeps it from
            // that hook, while idle ones get it.
            if (!hook || hook->_hearing) continue;
            hook->_hearing = true;
            try {
                hook->_hear(entry);
            } catch (...) {
                std::fprintf(stderr, "error: a log hook failed: %s\n",
                             DescribeException(std::current_exception()).c_str());
            }
            // The hook may have been destroyed in its own call. Its slot is then null, and the
            // object must not be touched.
            if (_hooks[i] == hook) hook->_hearing = false;
        }
        // Only the outermost call removes empty slots; a nested one would shift the indexes of the
        // loops around it.
        if (--_delivering == 0) std::erase(_hooks, nullptr);
    }

    const std::thread::id _gameThread = std::this_thread::get_id();
    std::atomic<bool> _toConsole = true;
    std::atomic<LogKind> _leastOnConsole = LogKind::Info;
    std::vector<LogHook*> _hooks;
    int _delivering = 0;
    std::mutex _mutex;
    std::vector<LogEntry> _waiting;
};

namespace {

LogHub& Hub() {
    static LogHub hub;
    return hub;
}
// Created before main, so that the thread which runs main counts as the game's.
[[maybe_unused]] const LogHub& madeEarly = Hub();

void Write(LogKind kind, std::string text, std::string_view context) {
    Hub().Write({kind, std::move(text), {}, std::string(context)});
}

}  // namespace

void LogInfo(std::string text, std::string_view context) { Write(LogKind::Info, std::move(text), context); }
void LogWarning(std::string text, std::string_view context) { Write(LogKind::Warning, std::move(text), context); }
void LogError(std::string text, std::string_view context) { Write(LogKind::Error, std::move(text), context); }
void LogAssert(std::string text, std::string_view context) { Write(LogKind::Assert, std::move(text), context); }
void LogException(const std::exception_ptr& exception, std::string_view context) {
    Hub().Write({LogKind::Exception, DescribeException(exception), StackTraceOf(exception), std::string(context)});
}

std::string DescribeException(const std::exception_ptr& exception) {
    if (!exception) return "no exception";
    try {
        std::rethrow_exception(exception);
    } catch (const std::exception& thrown) {
        // The demangled name comes from malloc, so free releases it. If demangling fails, the
        // pointer is null and a plain word takes the place of the class.
        std::unique_ptr<char, decltype(&std::free)> name(
            abi::__cxa_demangle(typeid(thrown).name(), nullptr, nullptr, nullptr), &std::free);
        return std::string(name ? name.get() : "exception") + ": " + thrown.what();
    } catch (...) {
        return "unknown exception";
    }
}

std::string FullTextOf(const std::exception_ptr& exception) {
    std::string trace = StackTraceOf(exception);
    if (trace.empty()) return DescribeException(exception);
    // A trace ends with a line break, which is cut off here; the check above makes sure that there
    // is a character to remove.
    trace.pop_back();
    return DescribeException(exception) + "\n" + trace;
}

LogHook::LogHook(std::function<void(const LogEntry&)> hear) : _hear(std::move(hear)) { Hub().Add(this); }
LogHook::~LogHook() { Hub().Remove(this); }

void DeliverLogOfOtherThreads() { Hub().DeliverWaiting(); }
void SetLogToConsole(bool on) { Hub().ToConsole(on); }
void SetLeastKindOnConsole(LogKind least) { Hub().ToConsole(least); }

}  // namespace engine
