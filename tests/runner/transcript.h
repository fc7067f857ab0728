#pragma once

#include <string>

class GameRun;

// Reads a running game's analytics events and sounds in order, each once. Where none is left it answers "nothing".
class Transcript {
public:
    explicit Transcript(GameRun& run) : _run(run) {}

    // Its name, a blank and its parameters as JSON.
    std::string TakeEvent();
    // All that are left, a line each.
    std::string TakeEvents();
    // The names of all that are left, with blanks between them.
    std::string TakeSounds();
    void Skip();
    // Call it between two runs of the game: each has its own list of events.
    void BeginNewRun();

private:
    GameRun& _run;
    size_t _nextEvent = 0;
    size_t _nextLogLine = 0;
};
