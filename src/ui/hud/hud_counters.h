#pragma once

#include "ui/hud/i_hud_counters.h"

namespace game {

class GameUIViewModel;

class HudCounters final : public IHudCounters {
public:
    explicit HudCounters(GameUIViewModel& hud) : _hud(hud) {}

    void HoldCurrency(std::string_view currencyId) override;
    void HoldExperience() override;
    void ReleaseCurrency(std::string_view currencyId) override;
    void ReleaseExperience() override;

private:
    GameUIViewModel& _hud;
};

}  // namespace game
