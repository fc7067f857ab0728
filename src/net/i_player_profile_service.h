#pragma once

#include "engine/tasks/task.h"

namespace game {

// The player's profile and save on the server.
class IPlayerProfileService {
public:
    virtual ~IPlayerProfileService() = default;
    virtual engine::Task<bool> LoadPlayerProfile() = 0;
    // Uploads the save; false when it was refused or failed.
    virtual engine::Task<bool> SavePlayerProfile() = 0;
};

class NoPlayerProfile : public IPlayerProfileService {
public:
    engine::Task<bool> LoadPlayerProfile() override { return engine::DoneTask(false); }
    engine::Task<bool> SavePlayerProfile() override { return engine::DoneTask(false); }
};

}  // namespace game
