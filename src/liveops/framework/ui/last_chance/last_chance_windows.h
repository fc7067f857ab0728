/*
 * Declares the last chance windows on top of a UIService, which is held by reference and must
 * outlive this object.
 */
#pragma once

#include "liveops/framework/i_last_chance_windows.h"

namespace game {

class UIService;

class LastChanceWindows final : public ILastChanceWindows {
public:
    explicit LastChanceWindows(UIService& ui) : _ui(ui) {}

    void ShowLiveOpsLastChancePopup(const BaseLiveOpsProcessor& event) override;
    void ShowParkHealingLastChancePopup(const BaseLiveOpsProcessor& event) override;

private:
    UIService& _ui;
};

}  // namespace game
