/*
 * Ties the lottery's processor to the shared live-ops service and decides when a lottery counts as
 * active. Opening the window is left to the player.
 */
#pragma once

#include <string>

#include "liveops/events/sand/lottery_processor.h"
#include "liveops/framework/base_live_ops_service.h"
#include "save/config/liveops/live_ops_type.h"
#include "save/sections/live_ops_data.h"

namespace engine {
class Container;
}

namespace game {

class LotteryService final : public BaseLiveOpsService<LotteryProcessor, LiveOpsType::Lottery> {
public:
    explicit LotteryService(engine::Container& container) : BaseLiveOpsService(container) {}

    // The window only opens by a tap on the event's button.
    void ShowPopup(const std::string&) override {}

private:
    // A lottery in LastShow still counts, even when it can no longer be played.
    bool CountsAsActive(const LotteryProcessor& lottery) const override {
        return lottery.IsPlayable() || lottery.Data().Status == LiveOpsStatus::LastShow;
    }
};

}  // namespace game
