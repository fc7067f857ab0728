#pragma once

#include "features/progression/battle_pass/i_battle_pass_windows.h"

namespace game {

class MapLevelDataProvider;
class UIService;
class UIWindowsService;

class BattlePassWindows final : public IBattlePassWindows {
public:
    BattlePassWindows(UIService& ui, UIWindowsService& windows, MapLevelDataProvider& mapLevel)
        : _ui(ui), _windows(windows), _mapLevel(mapLevel) {}

    void ShowPass(BattlePassProcessor& pass) override;
    void QueueCompletedStep(const BattlePassStepCompletedEventData& step, LiveOpsType visualType) override;

private:
    UIService& _ui;
    UIWindowsService& _windows;
    MapLevelDataProvider& _mapLevel;
};

}  // namespace game
