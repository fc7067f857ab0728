#include "liveops/events/mini/mini_live_ops_analytics_controller.h"

#include <algorithm>

#include "engine/strings/format.h"
#include "liveops/events/mini/mini_live_ops_processor.h"
#include "offers/offer_popup_show_type.h"
#include "save/config/liveops/offer_configs.h"
#include "services/analytics/analytics_service.h"

namespace game {

using namespace engine;

void MiniLiveOpsAnalyticsController::SendStartEvent() const { SendStatus("start", _event.GetRemainingTime()); }

void MiniLiveOpsAnalyticsController::SendProgressUpdatedEvent(int points) const {
    _analytics.SendLiveOpsPointsEvent(_event.Id(), "points", _event.GetLaunchSource(), _event.GetRemainingTime(),
                                      points, _event.GetActivationTriggers(), Level(), _event.Data().CurrentLaunchTime);
}

void MiniLiveOpsAnalyticsController::SendGetRewardsEvent(std::span<const int> levels) const {
    std::vector<std::string> ids;
    std::vector<int> amounts;
    for (int number : levels) {
        const MiniLiveOpsLevel& level = _event.RuntimeData()->Levels.at(number - 1);
        ids.push_back(level.RewardId());
        amounts.push_back(level.RewardAmount);
    }
    SendRewards(ids, amounts);
}

void MiniLiveOpsAnalyticsController::SendGetFinalRewardEvent() const {
    SendRewards(_event.Config().FinalRewardIDs, _event.Config().FinalRewardCounts);
}

void MiniLiveOpsAnalyticsController::SendOfferEvent(std::string_view result) const {
    _analytics.SendOfferEvent(_event.Id() + "_offer", ToText(OfferType::Standard), {}, result,
                              _event.Config().ProductId, static_cast<float>(std::max(_event.GetRemainingTime(), 0)),
                              OfferPopupShowType::Input, 0);
}

void MiniLiveOpsAnalyticsController::SendStatus(std::string_view result, int secondsLeft) const {
    _analytics.SendLiveOpsEvent(_event.Id(), result, _event.GetLaunchSource(), secondsLeft,
                                _event.GetActivationTriggers(), Level(), _event.Data().CurrentLaunchTime);
}

void MiniLiveOpsAnalyticsController::SendRewards(std::span<const std::string> ids, std::span<const int> amounts) const {
    _analytics.SendLiveOpsRewardEvent(_event.Id(), "reward", _event.GetLaunchSource(), _event.GetRemainingTime(), ids,
                                      amounts, _event.GetActivationTriggers(), Level(),
                                      _event.Data().CurrentLaunchTime);
}

int MiniLiveOpsAnalyticsController::Level() const { return _event.Data().CurrentLevelIndex + 1; }

}  // namespace game
