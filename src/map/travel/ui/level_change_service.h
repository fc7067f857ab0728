#pragma once

#include <functional>

namespace game {

class ILiveOpsIslandsService;
class MapLevelService;
class UIService;
class UiWindowBase;

// Asks the player before they leave an event's island in its last chance.
class LevelChangeService {
public:
    LevelChangeService(MapLevelService& mapLevels, ILiveOpsIslandsService& islands, UIService& ui)
        : _mapLevels(mapLevels), _islands(islands), _ui(ui) {}

    // Runs the action at once, or when the player chooses to leave. If they stay, the travel window closes.
    void HandleLevelChange(UiWindowBase& travelWindow, std::function<void()> onSuccess);

private:
    MapLevelService& _mapLevels;
    ILiveOpsIslandsService& _islands;
    UIService& _ui;
};

}  // namespace game
