#pragma once

#include <string_view>

#include "engine/container/injected.h"
#include "engine/math/vector.h"

namespace game {

class CameraRoot;
class GameEntity;
class GameState;
class GameUIViewModel;
class IEntityMap;
class ITutorialHelper;
class IWallet;
class LevelAreaView;
struct ResourcesLevelAreaConfig;
struct StaticSourceLockedLevelAreaConfig;

// Answers a tap on an area that the player can't unlock yet.
class AreaUnlockHelp {
public:
    AreaUnlockHelp(IWallet& wallet, GameState& gameState, IEntityMap& map, CameraRoot& cameraRoot,
                   ITutorialHelper& tutorial, engine::Lazy<GameUIViewModel> hud)
        : _wallet(wallet), _gameState(gameState), _map(map), _cameraRoot(cameraRoot), _tutorial(tutorial), _hud(hud) {}

    // Names the first thing that the player lacks; for wands it also points at where to get some.
    void ShowWhatIsMissing(LevelAreaView& areaView, const ResourcesLevelAreaConfig& config);
    void ShowUnlockPopup(LevelAreaView& areaView);
    // Points at the source that has to be cleared first.
    void ShowWhatBarsTheWay(const StaticSourceLockedLevelAreaConfig& config);

private:
    void ShowWayToWands();
    void PointAt(const GameEntity& entity, engine::Vector2 offset, float angle);
    void ShowLackOf(std::string_view currencyId);

    IWallet& _wallet;
    GameState& _gameState;
    IEntityMap& _map;
    CameraRoot& _cameraRoot;
    ITutorialHelper& _tutorial;
    engine::Lazy<GameUIViewModel> _hud;
};

}  // namespace game
