#pragma once

#include <deque>
#include <optional>
#include <string>

#include "engine/log/log.h"

namespace game {

// Keeps the newest lines of the engine's log, from its construction to Dispose.
class AppLogsCollector {
public:
    // Flags.
    enum LogCollectionType { None = 0, Error = 1, Warning = 2, Log = 4, All = 7 };

    explicit AppLogsCollector(size_t capacity);

    void HandleLog(const engine::LogEntry& entry);
    void AddLog(std::string log, LogCollectionType type);
    // The lines of these kinds, oldest first, each with a line feed behind it.
    std::string ToString(int types = All) const;
    bool HasLogs(int types) const;
    void Clear() { _logs.clear(); }
    void Dispose();

private:
    struct Line {
        LogCollectionType Type;
        std::string Text;
    };

    const size_t _capacity;
    std::deque<Line> _logs;
    std::optional<engine::LogHook> _hook;
};

}  // namespace game
