#pragma once

#include "engine/tasks/task.h"

namespace game {

class IConsentService {
public:
    virtual ~IConsentService() = default;
    // Returns whether the start may continue. That doesn't depend on the player's answer.
    virtual engine::Task<bool> RequestConsentFromStartUp() = 0;

    // These don't wait for the answer. The first opens the platform's banner, at most every five seconds, the second
    // the game's own question.
    virtual engine::Task<> RequestConsentFromSettings() = 0;
    virtual engine::Task<> RequestGDPRFromSettings() = 0;
    // Whether the banner must be shown again.
    virtual bool RequiresConsent() const = 0;
};

}  // namespace game
