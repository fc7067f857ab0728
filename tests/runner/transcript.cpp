/*
 * Keeps one position in the list of sent reports and another in the log, so events and sounds can
 * be taken independently of each other. Taking or skipping moves a position on, and what lies
 * before it isn't read again.
 */
#include "runner/transcript.h"

#include "engine/device/reports.h"
#include "engine/strings/strings.h"
#include "support/game/game_run.h"

using namespace engine;

namespace {
constexpr char kNothing[] = "nothing";
}

std::string Transcript::TakeEvent() {
    const auto& sent = _run.Get<RecordedReports>().Sent;
    if (_nextEvent >= sent.size()) return kNothing;
    const RecordedReports::Report& event = sent[_nextEvent++];
    return event.Name + " " + Json(event.Parameters).ToText();
}

std::string Transcript::TakeEvents() {
    std::vector<std::string> events;
    // An event can't be mistaken for the word that ends the loop, since its text has a blank after
    // the name.
    for (std::string event; (event = TakeEvent()) != kNothing;) events.push_back(event);
    return Join(events, "\n");
}

std::string Transcript::TakeSounds() {
    constexpr std::string_view kPlaying = "Playing sound ";
    std::vector<std::string> sounds;
    for (; _nextLogLine < _run.Log.size(); ++_nextLogLine) {
        const std::string& line = _run.Log[_nextLogLine];
        if (line.starts_with(kPlaying)) sounds.push_back(line.substr(kPlaying.size()));
    }
    return sounds.empty() ? kNothing : Join(sounds, " ");
}

void Transcript::Skip() {
    _nextEvent = _run.Get<RecordedReports>().Sent.size();
    _nextLogLine = _run.Log.size();
}

void Transcript::BeginNewRun() {
    _nextEvent = 0;
    // The log's position goes to its end, not to zero, so sounds that weren't taken before this
    // call are passed over.
    _nextLogLine = _run.Log.size();
}
