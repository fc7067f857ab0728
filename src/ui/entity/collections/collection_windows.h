#pragma once

#include "engine/tasks/task.h"

namespace game {

class GameState;
class IEntityMap;
class UIService;

// The windows that show what a chest or a gift holds.
class CollectionWindows final {
public:
    CollectionWindows(IEntityMap& map, GameState& state, UIService& ui) : _map(map), _state(state), _ui(ui) {}

    engine::Task<> OpenCollectionWindow(int x, int y);
    // Opens the window of the newest gift.
    engine::Task<> OpenRewardObjectWindow();

private:
    IEntityMap& _map;
    GameState& _state;
    UIService& _ui;
};

}  // namespace game
