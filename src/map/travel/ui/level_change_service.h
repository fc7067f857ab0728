#pragma once

#include <functional>

namespace game {

class ILiveOpsIslandsService;
class MapLevelService;
class UIService;
class UiWindowBase;

// Asks the player to confirm before he leaves an event's island in its last chance.
class LevelChangeService {
public:
    LevelChangeService(MapLevelService& mapLevels, ILiveOpsIslandsService& islands, UIService& ui)
        : _mapLevels(mapLevels), _islands(islands), _ui(ui) {}

    // Calls the action at once, or when the player confirms. If he wants to stay, the travel window closes.
    void HandleLevelChange(UiWindowBase& travelWindow, std::function<void()> onSuccess);

private:
    MapLevelService& _mapLevels;
    ILiveOpsIslandsService& _islands;
    UIService& _ui;
};

}  // namespace game
