/*
 * Plays a consent service whose two calls fail on request or else answer with what Status and
 * Response hold.
 */
#include "engine/device/consent.h"

#include <stdexcept>

namespace engine {

Task<CmpReadyStatus> LocalConsentPlatform::Start() {
    if (StartFails) throw std::runtime_error("the consent platform can't be started");
    co_return co_await Status.Ask();
}

Task<std::vector<ServiceConsent>> LocalConsentPlatform::ShowFirstLayer() {
    // Counted before the check, so a banner that fails counts as well.
    ++TimesAsked;
    if (BannerFails) throw std::runtime_error("the consent banner can't be shown");
    std::vector<ServiceConsent> consents = co_await Response.Ask();
    if (Setup.Mediates) Mediated(consents);
    co_return consents;
}

}  // namespace engine
