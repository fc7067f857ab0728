#pragma once

#include <set>
#include <string>

#include "engine/time/time_span.h"
#include "engine/time/world_clock.h"

class GameRun;

// Records how the story of the home island advances: whether one of its quests is open, and for how long nothing new
// has happened.
class StoryWatch {
public:
    // To be called after each move.
    void Look(GameRun& run);
    // The longest play time before the story's end in which no quest was open, except for quests on land under fog.
    engine::TimeSpan LongestGap() const { return _withoutQuest.Longest; }
    // The longest time, including absences, in which no quest began or was finished. Errands don't count.
    engine::TimeSpan LongestSilence() const { return _longestSilence; }
    // "   story: q_20_cog open; longest gap 0 min, with errands alone 4 min; longest silence 1.3 days, until day 19.7,
    // with q_20_cog, q_22_point open"
    std::string ToText() const;

private:
    const engine::DateTime _start = engine::UtcNow();
    engine::DateTime _lastLook = _start, _lastNews = _start;
    struct Gap {
        engine::TimeSpan Now, Longest;
    };
    Gap _withoutQuest, _onErrands;
    engine::TimeSpan _longestSilence, _silentUntil;
    std::set<std::string> _open, _openInSilence;
    bool _isOver = false;
};
