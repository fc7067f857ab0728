#pragma once

#include "engine/tasks/task.h"

namespace game {

// What happens when an item is dropped on an aviary.
class IAviaryActions {
public:
    virtual ~IAviaryActions() = default;

    virtual engine::Task<> AddEntityToAviary(int x, int y, int aviaryX, int aviaryY, bool openWindow,
                                             bool requestConfirm) = 0;
};

}  // namespace game
