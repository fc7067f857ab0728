#pragma once

#include "debug/menu/cheat_page.h"

namespace game {

// Starts any event, and tells what the game knows of it.
class LiveOpsCheats final : public CheatSet {
public:
    static void Describe(CheatPage<LiveOpsCheats>& page);

    // Runs for so many seconds, or for the event's own time when 0.
    void StartLiveOps(const std::string& id, int duration);
    void GetLiveOpsInfo(const std::string& id);
    void AddPelkoShowFuel(int count);
};

}  // namespace game
