#pragma once

#include <span>
#include <string_view>

namespace game {

class AnalyticsService;
class MiniLiveOpsProcessor;

// The "live_ops" events of one mini event, and the "paid_offer" events of its offer.
class MiniLiveOpsAnalyticsController {
public:
    MiniLiveOpsAnalyticsController(const MiniLiveOpsProcessor& event, AnalyticsService& analytics)
        : _event(event), _analytics(analytics) {}

    void SendStartEvent() const;
    void SendStopEvent() const { SendStatus("stop", 0); }
    void SendProgressUpdatedEvent(int points) const;
    void SendGetRewardsEvent(std::span<const int> levels) const;
    void SendGetFinalRewardEvent() const;
    // "show" or "buy".
    void SendOfferEvent(std::string_view result) const;

private:
    void SendStatus(std::string_view result, int secondsLeft) const;
    void SendRewards(std::span<const std::string> ids, std::span<const int> amounts) const;
    int Level() const;

    const MiniLiveOpsProcessor& _event;
    AnalyticsService& _analytics;
};

}  // namespace game
