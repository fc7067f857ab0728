#pragma once

#include "engine/tasks/task.h"

namespace game {

class IConsentService {
public:
    virtual ~IConsentService() = default;
    // Whether the start may go on.
    virtual engine::Task<bool> RequestConsentFromStartUp() = 0;
};

class NoConsentNeeded final : public IConsentService {
public:
    engine::Task<bool> RequestConsentFromStartUp() override { return engine::DoneTask(true); }
};

}  // namespace game
