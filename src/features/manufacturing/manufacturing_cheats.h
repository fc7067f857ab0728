#pragma once

#include "debug/menu/cheat_page.h"

namespace game {

class ManufacturingCheats final : public CheatSet {
public:
    static void Describe(CheatPage<ManufacturingCheats>& page);

    // Adds to every house's progress towards its next reward.
    void AddManufacturingProgress(int amount);
};

}  // namespace game
