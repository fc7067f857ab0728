#pragma once

#include "engine/tasks/task.h"

namespace game {

// The save step that follows every command that is run with Execute.
class ICommandSaveProcessor {
public:
    virtual ~ICommandSaveProcessor() = default;
    virtual engine::Task<> SaveAsync() = 0;
};

}  // namespace game
