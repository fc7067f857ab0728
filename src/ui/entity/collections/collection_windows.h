#pragma once

#include "engine/tasks/task.h"

namespace game {

class IEntityMap;

// The windows that show what a chest or a gift holds.
class CollectionWindows final {
public:
    explicit CollectionWindows(IEntityMap& map) : _map(map) {}

    engine::Task<> OpenCollectionWindow(int x, int y);
    engine::Task<> OpenRewardObjectWindow();

private:
    IEntityMap& _map;
};

}  // namespace game
