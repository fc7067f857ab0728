/*
 * Declares a class that is driven by events alone: its public part is just the constructor, which
 * registers with the news and subscribes to level changes. It therefore has to be created early
 * and kept alive to have any effect.
 */
#pragma once

#include <memory>

#include "framework/disposables/disposable_collection.h"

namespace game {

class GameAction;
class IConfigManager;
class IEventRouter;
class MapLevelDataProvider;
class News;
class PlayerExperienceService;
class ShownWallet;
class UIService;
struct PlayerLevelConfig;

// Celebrates each new level of the player.
class LevelUpWindows final {
public:
    LevelUpWindows(IEventRouter& events, MapLevelDataProvider& mapLevel, UIService& ui,
                   PlayerExperienceService& experience, ShownWallet& wallet, const IConfigManager& configs, News& news);

private:
    std::shared_ptr<GameAction> Show(const PlayerLevelConfig& level);

    UIService& _ui;
    ShownWallet& _wallet;
    DisposableCollection _subscriptions;
};

}  // namespace game
