#pragma once

#include "debug/menu/cheat_page.h"

namespace game {

// Tickets for the wheel, and how its rewards are spread.
class LotteryCheats final : public CheatSet {
public:
    static void Describe(CheatPage<LotteryCheats>& page);

    void GiveTickets(int amount);
    void GiveExperience(int amount);
    // Spins without a ticket or a reward, and leaves the wheel as it was.
    void GetTotalRewardInfo(int spinsAmount);
};

}  // namespace game
