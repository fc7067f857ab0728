#pragma once

#include "engine/tasks/task.h"
#include "services/consent/i_consent_service.h"

namespace engine {
class IAdNetwork;
}

namespace game {

class UserConsentManager;

// Asks at the start and on request, and passes the answer to the ad network.
class ConsentService final : public IConsentService {
public:
    ConsentService(UserConsentManager& manager, engine::IAdNetwork& ads) : _manager(manager), _ads(ads) {}

    // True when the steps at the start have ended, even if the player has refused.
    bool HasConsent() const { return _hasConsent; }

    engine::Task<bool> RequestConsentFromStartUp() override;
    engine::Task<> RequestConsentFromSettings() override;
    engine::Task<> RequestGDPRFromSettings() override;
    bool RequiresConsent() const override;

private:
    engine::Task<> AskAgain();
    void TellAdNetwork();

    UserConsentManager& _manager;
    engine::IAdNetwork& _ads;
    bool _wasRequested = false;
    bool _hasConsent = false;
    double _cooldownEnd = 0;
};

}  // namespace game
