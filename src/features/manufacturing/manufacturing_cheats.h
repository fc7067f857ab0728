#pragma once

#include "debug/menu/cheat_page.h"

namespace game {

class ManufacturingCheats final : public CheatSet {
public:
    static void Describe(CheatPage<ManufacturingCheats>& page);

    // Towards the next reward, for every house.
    void AddManufacturingProgress(int amount);
};

}  // namespace game
