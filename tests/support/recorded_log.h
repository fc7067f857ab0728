#pragma once

#include <string>
#include <utility>

#include "engine/log/log.h"

// Records everything that is written to the engine's log while it exists, and keeps it off the console.
class RecordedLog {
public:
    RecordedLog() { engine::SetLogToConsole(false); }
    ~RecordedLog() { engine::SetLogToConsole(true); }

    // The lines since the last call. Warnings and errors are marked: "warning: [CMD]: failed\n".
    std::string Take() { return std::exchange(_text, {}); }

private:
    std::string _text;
    engine::LogHook _hook{[this](const engine::LogEntry& entry) {
        static constexpr const char* kMarks[] = {"", "warning: ", "error: ", "assertion: ", "exception: "};
        _text += kMarks[static_cast<int>(entry.Kind)] + entry.Text + "\n";
    }};
};
