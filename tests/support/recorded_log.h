#pragma once

#include <string>
#include <utility>

#include "engine/log/log.h"

// Keeps what is written to the engine's log while it lives, and keeps it off the console.
class RecordedLog {
public:
    RecordedLog() { engine::SetLogToConsole(false); }
    ~RecordedLog() { engine::SetLogToConsole(true); }

    // The lines since the last call, the severe ones marked: "warning: [CMD]: failed\n".
    std::string Take() { return std::exchange(_text, {}); }

private:
    std::string _text;
    engine::LogHook _hook{[this](const engine::LogEntry& entry) {
        static constexpr const char* kMarks[] = {"", "warning: ", "error: ", "assertion: ", "exception: "};
        _text += kMarks[static_cast<int>(entry.Kind)] + entry.Text + "\n";
    }};
};
