#pragma once

#include <memory>

#include "framework/disposables/disposable_collection.h"

namespace game {

class GameAction;
class IConfigManager;
class IEventRouter;
class MapLevelService;
class News;
class UIService;

// Presents the orders that a new level of the home island opens.
class NewProductsWindow {
public:
    NewProductsWindow(IEventRouter& events, IConfigManager& configs, MapLevelService& levels, UIService& ui,
                      News& news);

private:
    std::shared_ptr<GameAction> Announce(int level);

    IConfigManager& _configs;
    UIService& _ui;
    DisposableCollection _subscriptions;
};

}  // namespace game
