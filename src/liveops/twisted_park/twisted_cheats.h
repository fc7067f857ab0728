#pragma once

#include "debug/menu/cheat_page.h"

namespace game {

// Clears and heals the twisted park, area by area, without costs.
class TwistedCheats final : public CheatSet {
public:
    static void Describe(CheatPage<TwistedCheats>& page);

    void UnlockNextArea();
    void HealNextArea();
    engine::Task<> CloseUnhealedAreas();
    void DisableBorderParticles();
    void SetAreaBorderDelay(int areaIndex, float delay);
    void GiveExperience(int amount);

private:
    static void Provide(std::string_view currencyId, int amount);
};

}  // namespace game
