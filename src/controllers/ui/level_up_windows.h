#pragma once

#include "engine/tasks/task.h"
#include "framework/disposables/disposable_collection.h"

namespace game {

class IEventRouter;
class IGameSequenceService;
class MapLevelDataProvider;
class PlayerExperienceService;
class ShownWallet;
class UIService;

// Celebrates each new level of the player.
class LevelUpWindows final {
public:
    LevelUpWindows(IEventRouter& events, MapLevelDataProvider& mapLevel, UIService& ui, IGameSequenceService& sequence,
                   PlayerExperienceService& experience, ShownWallet& wallet);

    engine::Task<> OpenLevelUpgradeWindow();

private:
    MapLevelDataProvider& _mapLevel;
    UIService& _ui;
    IGameSequenceService& _sequence;
    PlayerExperienceService& _experience;
    ShownWallet& _wallet;
    DisposableCollection _subscriptions;
};

}  // namespace game
