/*
 * Queues the rating prompt and handles its button.
 */
#include "services/rate_us/ui/rate_us_popup_view_model.h"

#include "engine/scene/define_component.h"
#include "save/constants.h"
#include "services/analytics/analytics_service.h"
#include "services/device/links.h"
#include "ui/hud/toasts/i_toasts.h"
#include "ui/sequence/ui_service.h"

DEFINE_COMPONENT(game::RateUsPopupViewModel)

namespace game {

using namespace engine;

void RateUsPopupViewModel::Construct(AnalyticsService& analytics, IRateUsService& service, Links& links,
                                     IToasts& toasts) {
    _analytics = &analytics;
    _service = &service;
    _links = &links;
    _toasts = &toasts;
}

void RateUsPopupViewModel::RateButtonClick() {
    // A second press during closing would send the event and open the store again.
    if (IsClosing) return;
    _analytics->SendRateUs("button", 5);
    // If the link can't be opened, the player isn't marked as rated. The cooldown set by Init
    // stays, so the question can return after it.
    _links->Open(_links->Store()) ? _service->SetRated() : _toasts->ShowCantOpenLinkBubble();
    Close();
}

void RateUsWindows::QueuePrompt() {
    _ui.ShowWindow<RateUsPopupViewModel>([](RateUsPopupViewModel& prompt) { prompt.Init(); }, Constants::UI::kRateUs);
}

}  // namespace game
