#pragma once

#include "debug/menu/cheat_page.h"

namespace game {

// Tickets for the wheel, and how its rewards are spread.
class LotteryCheats final : public CheatSet {
public:
    static void Describe(CheatPage<LotteryCheats>& page);

    void GiveTickets(int amount);
    void GiveExperience(int amount);
    // Draws without a ticket or a reward, and takes nothing off the wheel.
    void GetTotalRewardInfo(int spinsAmount);
};

}  // namespace game
