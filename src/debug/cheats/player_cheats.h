/*
 * Grants the player experience from the debug menu, with AddExp as the common path.
 */
#pragma once

#include "debug/menu/cheat_page.h"

namespace game {

class PlayerCheats final : public CheatSet {
public:
    static void Describe(CheatPage<PlayerCheats>& page);

    void Add100Exp() { AddExp(100); }
    void GetNextLevel();
    void AddExp(int value);
};

}  // namespace game
