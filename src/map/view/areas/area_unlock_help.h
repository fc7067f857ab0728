#pragma once

#include <string>

#include "engine/container/injected.h"

namespace game {

class CameraRoot;
class GameUIViewModel;
class IEntityMap;
class IEntitySearchService;
class ITutorialHelper;
class LevelAreaView;
struct ResourcesLevelAreaConfig;
struct StaticSourceLockedLevelAreaConfig;

// Reacts to a tap on an area that the player can't unlock yet.
class AreaUnlockHelp {
public:
    AreaUnlockHelp(IEntityMap& map, CameraRoot& cameraRoot, ITutorialHelper& tutorial,
                   engine::Lazy<GameUIViewModel> hud, engine::Lazy<IEntitySearchService> search)
        : _map(map), _cameraRoot(cameraRoot), _tutorial(tutorial), _hud(hud), _search(search) {}

    // Shows the first thing that the player lacks, and leads him to a place where he can get more.
    void ShowWhatIsMissing(LevelAreaView& areaView, const ResourcesLevelAreaConfig& config);
    void ShowUnlockPopup(LevelAreaView& areaView);
    // Points at the source that must be removed first.
    void ShowWhatBarsTheWay(const StaticSourceLockedLevelAreaConfig& config);

private:
    void ShowLackOf(const std::string& currencyId);

    IEntityMap& _map;
    CameraRoot& _cameraRoot;
    ITutorialHelper& _tutorial;
    engine::Lazy<GameUIViewModel> _hud;
    engine::Lazy<IEntitySearchService> _search;
};

}  // namespace game
