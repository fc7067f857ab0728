#pragma once

#include <functional>

#include "engine/scene/object.h"

namespace game {

class Area;
class GameUIViewModel;
class IAreaClickLimiter;
class IPurchaseWindows;
class ITwistedAreaServiceAdapter;
class LevelAreaResourcesBubbleUnlockOnTapViewModel;
class LevelAreaView;
class MapLevelService;
struct EntityUIServices;

// Opened by a tap on an area that can be unlocked: the panel with its price, or the window that sells it.
class AreaUnlockPopup : public engine::Tracked {
public:
    AreaUnlockPopup(EntityUIServices& services, IPurchaseWindows& windows, IAreaClickLimiter& limiter,
                    ITwistedAreaServiceAdapter& twistedAreas, MapLevelService& mapLevels, GameUIViewModel& gameUI)
        : _services(services),
          _windows(windows),
          _limiter(limiter),
          _twistedAreas(twistedAreas),
          _mapLevels(mapLevels),
          _gameUI(gameUI) {}

    void Show(LevelAreaView& areaView);
    // The panel stays open while the tutorial forbids taps on its area.
    void Hide();
    // Called every frame. Closes the panel when its area can't be unlocked any more.
    void Update();

private:
    bool IsSoldForGems(const Area& area) const;
    void ShowPanel(LevelAreaView& areaView, std::function<void(const Area&)> unlock);
    bool IsForSale(const Area& area) const;
    void DestroyPanel();

    EntityUIServices& _services;
    IPurchaseWindows& _windows;
    IAreaClickLimiter& _limiter;
    ITwistedAreaServiceAdapter& _twistedAreas;
    MapLevelService& _mapLevels;
    GameUIViewModel& _gameUI;
    engine::Ref<LevelAreaResourcesBubbleUnlockOnTapViewModel> _panel;
    engine::Ref<engine::Object> _coveredBubble;
};

}  // namespace game
