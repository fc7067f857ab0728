#pragma once

#include "debug/menu/cheat_page.h"

namespace game {

// Points for the small events.
class MiniLiveOpsCheats final : public CheatSet {
public:
    static void Describe(CheatPage<MiniLiveOpsCheats>& page);

    void AddScoreToAllActive(int score);
    void AddScore(const std::string& miniLiveOpsId, int score);
};

}  // namespace game
