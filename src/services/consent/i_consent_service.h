#pragma once

#include "engine/tasks/task.h"

namespace game {

class IConsentService {
public:
    virtual ~IConsentService() = default;
    // Whether the start may go on. It may, whatever the player answers.
    virtual engine::Task<bool> RequestConsentFromStartUp() = 0;

    // Neither waits for the answer. The platform's banner, at most every five seconds; the game's own question.
    virtual engine::Task<> RequestConsentFromSettings() = 0;
    virtual engine::Task<> RequestGDPRFromSettings() = 0;
    // Whether the banner has something to ask again.
    virtual bool RequiresConsent() const = 0;
};

}  // namespace game
