#pragma once

#include <string>

#include "engine/tasks/task.h"

namespace game {

struct PlayerProfileLoadResponse {
    bool IsSuccess = false;
    std::string Profile;  // the server's save
    std::string Error;
};

struct PlayerProfileSaveResponse {
    bool IsSuccess = false;
    std::string Error;  // "Offline" or "Cooldown" when nothing was sent
};

struct SetNameResponse {
    bool IsSuccess = false;
    std::string Error;
};

// The player's profile and save on the server.
class IPlayerProfileService {
public:
    virtual ~IPlayerProfileService() = default;
    // Null until the server has answered; empty when it has none.
    virtual const std::string* Save() const = 0;
    // Keeps the server's save as it is: nothing more is uploaded in this run.
    virtual void LeaveSave() = 0;
    virtual int MailsCount() const = 0;
    // Always fails, since the protocol has no call for it.
    virtual engine::Task<SetNameResponse> SetName() = 0;
    virtual engine::Task<PlayerProfileSaveResponse> SavePlayerProfile() = 0;
    virtual engine::Task<PlayerProfileLoadResponse> LoadPlayerProfile() = 0;
};

}  // namespace game
