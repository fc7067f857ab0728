#pragma once

#include "engine/container/injected.h"
#include "framework/disposables/disposable_collection.h"

namespace game {

class IConfigManager;
class IEventRouter;
class MapLevelService;
class UIService;

// Presents the orders that a new level of the home island opens.
class NewProductsWindow {
public:
    NewProductsWindow(IEventRouter& events, IConfigManager& configs, MapLevelService& levels,
                      engine::Lazy<UIService> ui);

private:
    void Announce(int level);

    IConfigManager& _configs;
    MapLevelService& _levels;
    engine::Lazy<UIService> _ui;
    DisposableCollection _subscriptions;
};

}  // namespace game
