#pragma once

#include "engine/tasks/task.h"
#include "framework/disposables/disposable_collection.h"

namespace game {

class IEventRouter;
class MapLevelDataProvider;
class UIService;

// Celebrates each new level of the player.
class LevelUpWindows final {
public:
    LevelUpWindows(IEventRouter& events, MapLevelDataProvider& mapLevel, UIService& ui);

    engine::Task<> OpenLevelUpgradeWindow();

private:
    MapLevelDataProvider& _mapLevel;
    UIService& _ui;
    DisposableCollection _subscriptions;
};

}  // namespace game
