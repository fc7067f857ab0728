/*
 * Collects log entries through a hook, or directly through AddLog, in a queue of limited length.
 * Each entry gets a prefix for its kind and a flag, by which ToString and HasLogs select.
 */
#include "net/logs/app_logs_collector.h"

#include <algorithm>

namespace game {

using namespace engine;

AppLogsCollector::AppLogsCollector(size_t capacity) : _capacity(capacity) {
    // The hook holds this object's address, so the collector must stay in place while it is
    // hooked.
    _hook.emplace([this](const LogEntry& entry) { HandleLog(entry); });
}

void AppLogsCollector::HandleLog(const LogEntry& entry) {
    switch (entry.Kind) {
        case LogKind::Info: return AddLog("[Log] " + entry.Text, Log);
        case LogKind::Assert: return AddLog("[Assert] " + entry.Text, Log);
        case LogKind::Warning: return AddLog("[Warning] " + entry.Text, Warning);
        // The stack trace belongs to the same entry, so it counts once towards the capacity.
        case LogKind::Error: return AddLog("[Error] " + entry.Text + "\n" + entry.StackTrace, Error);
        case LogKind::Exception: return AddLog("[Exception] " + entry.Text + "\n" + entry.StackTrace, Error);
    }
}

void AppLogsCollector::AddLog(std::string log, LogCollectionType type) {
    _logs.push_back({type, std::move(log)});
    // With a capacity of 200, the 201st entry pushes out the oldest. A capacity of 0 keeps
    // nothing.
    if (_logs.size() > _capacity) _logs.pop_front();
}

std::string AppLogsCollector::ToString(int types) const {
    std::string text;
    for (const Line& line : _logs) {
        if (line.Type & types) text.append(line.Text).append("\n");
    }
    return text;
}

bool AppLogsCollector::HasLogs(int types) const {
    return std::ranges::any_of(_logs, [types](const Line& line) { return (line.Type & types) != 0; });
}

void AppLogsCollector::Dispose() {
    // Unhooked before clearing, so no new entry arrives in the emptied queue.
    _hook.reset();
    Clear();
}

}  // namespace game
