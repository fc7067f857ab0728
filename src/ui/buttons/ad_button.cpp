/*
 * Keeps WhyNoAd in step with the ad provider: it is worked out anew when the button is enabled,
 * when an ad has loaded and after an ad has ended. Construct must run before ShowAd and
 * LogPressInVain, which use the provider unchecked.
 */
#include "ui/buttons/ad_button.h"

#include "engine/scene/define_component.h"
#include "engine/strings/text_key.h"
#include "services/ads/i_ad_service.h"

namespace game {

using namespace engine;

void AdButton::Construct(IAdService& adService) {
    _provider = &adService.RewardedAdProvider();
    _provider->AdLoaded.Add(*this, [this] { UpdateAdState(); });
}

void AdButton::UpdateAdState() {
    // The button may be enabled before Construct has run; no provider then counts as no ad.
    const bool hasAd = _provider && _provider->HasAd();
    WhyNoAd = hasAd ? std::nullopt : std::optional(Reason{"toast__noAdBubble"_text});
}

void AdButton::ShowAd(std::function<void()> success, std::function<void()> fail, std::string placement) {
    // Both outcomes are wrapped, since either can change whether another ad is ready.
    _provider->ShowAd(ThenUpdate(std::move(success)), ThenUpdate(std::move(fail)), std::move(placement));
}

void AdButton::LogPressInVain() { _provider->LogUnavailableClick(_placement); }

// The action runs even if the button no longer exists when the ad ends.
std::function<void()> AdButton::ThenUpdate(std::function<void()> action) {
    return [self = Ref(*this), action = std::move(action)] {
        if (action) action();
        if (self) self->UpdateAdState();
    };
}

}  // namespace game

DEFINE_COMPONENT(game::AdButton)
