/*
 * Declares the prompt's window and the small adapter through which RateUsService queues it without
 * knowing the UI.
 */
#pragma once

#include "services/rate_us/i_rate_us_service.h"
#include "ui/windows/animated_window_base.h"

namespace game {

class AnalyticsService;
class IToasts;
class Links;
class UIService;

class RateUsPopupViewModel final : public AnimatedWindowBase {
public:
    void Construct(AnalyticsService& analytics, IRateUsService& service, Links& links, IToasts& toasts);

    // Needs Construct first, as _service is null before. The cooldown starts here, so closing the
    // prompt without rating also delays the next one.
    void Init() { _service->SetCooldown(); }
    void RateButtonClick();

    BOUND(RateButtonClick)
    RECORD_FROM(AnimatedWindowBase, RateUsPopupViewModel)

private:
    // This and the pointers below are filled by Construct and not owned.
    AnalyticsService* _analytics = nullptr;
    IRateUsService* _service = nullptr;
    Links* _links = nullptr;
    IToasts* _toasts = nullptr;
};

class RateUsWindows final : public IRateUsWindows {
public:
    explicit RateUsWindows(UIService& ui) : _ui(ui) {}

    void QueuePrompt() override;

private:
    UIService& _ui;
};

}  // namespace game
