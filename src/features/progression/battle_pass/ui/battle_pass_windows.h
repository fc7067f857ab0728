#pragma once

#include <memory>
#include <string>

#include "features/progression/battle_pass/i_battle_pass_windows.h"

namespace game {

class GameAction;
class IConfigManager;
class IEnergyService;
class MapLevelDataProvider;
class News;
class ShownWallet;
class UIService;
class UIWindowsService;

class BattlePassWindows final : public IBattlePassWindows {
public:
    BattlePassWindows(UIService& ui, UIWindowsService& windows, MapLevelDataProvider& mapLevel,
                      const IConfigManager& configs, const IEnergyService& energy, ShownWallet& wallet, News& news);

    void ShowPass(BattlePassProcessor& pass) override;
    void ShowPortrait(const BattlePassCommonConfig& pass) override;
    void QueueCompletedStep(const BattlePassStepCompletedEventData& step) override;

private:
    std::shared_ptr<GameAction> QueuePortrait(const BattlePassCommonConfig& pass, int priority);
    // The step is written as "pass_sand 3".
    std::shared_ptr<GameAction> ShowCompletedStep(const std::string& step);

    UIService& _ui;
    UIWindowsService& _windows;
    MapLevelDataProvider& _mapLevel;
    const IConfigManager& _configs;
    const IEnergyService& _energy;
    ShownWallet& _wallet;
    News& _news;
};

}  // namespace game
