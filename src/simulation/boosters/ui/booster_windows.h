/*
 * Puts the booster question to the player as a window of the UI service, keeping no state about
 * the question itself.
 */
#pragma once

#include "simulation/boosters/i_booster_windows.h"

namespace game {

class UIService;

class BoosterWindows final : public IBoosterWindows {
public:
    explicit BoosterWindows(UIService& ui) : _ui(ui) {}

    void Ask(std::shared_ptr<Booster> booster, std::function<void()> cancel, std::function<void()> confirm) override;

private:
    UIService& _ui;
};

}  // namespace game
