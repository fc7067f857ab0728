#include "services/consent/consent_service.h"

#include <utility>

#include "engine/device/ads.h"
#include "engine/log/log.h"
#include "engine/loop/frame_loop.h"
#include "services/consent/user_consent_manager.h"

namespace game {

using namespace engine;

Task<bool> ConsentService::RequestConsentFromStartUp() {
    if (std::exchange(_wasRequested, true)) {
        LogError("Consent already requested");
        co_return false;
    }
    co_await _manager.StartFlow();
    _hasConsent = true;
    TellAdNetwork();
    co_return true;
}

Task<> ConsentService::RequestConsentFromSettings() {
    constexpr double kRequestCooldown = 5;
    const double now = FrameLoop::Current().Clock().Time;
    if (now < _cooldownEnd) {
        LogWarning("[Consent] Consent re-request on cooldown");
    } else {
        _manager.ShowCmpFromSettings().Forget();
        _cooldownEnd = now + kRequestCooldown;
    }
    return DoneTask();
}

Task<> ConsentService::RequestGDPRFromSettings() {
    AskAgain().Forget();
    return DoneTask();
}

bool ConsentService::RequiresConsent() const { return _manager.NeedShowCmpButton(); }

Task<> ConsentService::AskAgain() {
    co_await _manager.ShowGdprWindow(true, {});
    TellAdNetwork();
}

void ConsentService::TellAdNetwork() {
    _ads.Setup.HasConsent = _manager.GdprConsent();
    _ads.Setup.DoNotSell = false;
}

}  // namespace game
