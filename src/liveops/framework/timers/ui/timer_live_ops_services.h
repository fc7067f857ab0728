/*
 * Declares one service for each kind of timer event. The template arguments tie a processor class
 * to its event type, and each service adds a popup to what the base does.
 */
#pragma once

#include "liveops/framework/base_live_ops_service.h"
#include "liveops/framework/timers/timer_live_ops_processors.h"

namespace game {

class UIService;

class TimeReductionLiveOpsService final
    : public BaseLiveOpsService<TimeReductionLiveOpsProcessor, LiveOpsType::TimeReduction> {
public:
    TimeReductionLiveOpsService(engine::Container& container, UIService& ui) : BaseLiveOpsService(container), _ui(ui) {}

    // The argument is ignored, because the popup shows whichever event of this service is active.
    void ShowPopup(const std::string&) override;

private:
    UIService& _ui;
};

class SkipTimerBySoftLiveOpsService final
    : public BaseLiveOpsService<SkipTimerBySoftLiveOpsProcessor, LiveOpsType::SkipTimerBySoft> {
public:
    SkipTimerBySoftLiveOpsService(engine::Container& container, UIService& ui)
        : BaseLiveOpsService(container), _ui(ui) {}

    void ShowPopup(const std::string&) override;

private:
    UIService& _ui;
};

}  // namespace game
