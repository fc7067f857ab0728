#pragma once

#include "liveops/framework/i_last_chance_windows.h"

namespace game {

class UIService;

class LastChanceWindows final : public ILastChanceWindows {
public:
    explicit LastChanceWindows(UIService& ui) : _ui(ui) {}

    void ShowLiveOpsLastChancePopup() override;
    void ShowParkHealingLastChancePopup() override;

private:
    UIService& _ui;
};

}  // namespace game
