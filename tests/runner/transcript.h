#pragma once

#include <string>

class GameRun;

// Reads the analytics events and sounds of a running game in order, each once. When none is left, it returns "nothing".
class Transcript {
public:
    explicit Transcript(GameRun& run) : _run(run) {}

    // The event's name, a blank and its parameters as JSON.
    std::string TakeEvent();
    // All remaining events, one in each line.
    std::string TakeEvents();
    // The names of all remaining sounds, separated by blanks.
    std::string TakeSounds();
    void Skip();
    // To be called between two runs of the game, since each has its own list of events.
    void BeginNewRun();

private:
    GameRun& _run;
    size_t _nextEvent = 0;
    size_t _nextLogLine = 0;
};
