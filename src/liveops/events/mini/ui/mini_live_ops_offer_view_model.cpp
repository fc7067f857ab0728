#include "liveops/events/mini/ui/mini_live_ops_offer_view_model.h"

#include "engine/scene/define_component.h"
#include "liveops/events/mini/mini_live_ops_processor.h"
#include "liveops/events/mini/mini_live_ops_settings.h"
#include "offers/ui/rewards/rewards_popup_helper.h"

DEFINE_COMPONENT(game::MiniLiveOpsOfferRewardViewModel)
DEFINE_COMPONENT(game::MiniLiveOpsOfferRewardsViewModel)
DEFINE_COMPONENT(game::MiniLiveOpsOfferViewModel)

namespace game {

using namespace engine;

void MiniLiveOpsOfferRewardViewModel::Init(const std::string& rewardId, int count, SpriteRef currencyIcon) {
    IsShowing = !rewardId.empty();
    CurrencyIcons = currencyIcon;
    if (rewardId.empty()) return;
    RewardSprite = _icons->GetIconPath(rewardId);
    RewardsCount = count;
}

void MiniLiveOpsOfferRewardsViewModel::SetRewards(const MiniLiveOpsProcessor& event) {
    const MiniLiveOpsConfig& config = event.Config();
    for (size_t i = 0; i < Rewards.size(); ++i) {
        if (i < config.OfferRewardsIds.size()) {
            Rewards[i]->Init(config.OfferRewardsIds[i], config.OfferRewardsCounts.at(i),
                             event.Decor().OfferCurrencyIcon);
        } else {
            Rewards[i]->Init({}, 0, {});
        }
    }
}

void MiniLiveOpsOfferViewModel::Init(MiniLiveOpsProcessor& event) {
    _event = &event;
    RewardsIsShowing = false;
    CurrencySprite = event.Decor().OfferCurrencyIcon;
    RibbonsColor = event.Decor().RibbonsColor;
    _rewards->SetRewards(event);
    event.AnalyticsController.SendOfferEvent("show");
}

void MiniLiveOpsOfferViewModel::Take() {
    if (IsClosing) return;
    MiniLiveOpsRewardsController& rewards = _event->RewardController;
    if (RewardReceivingResult paid = rewards.TryGetOfferReward()) {
        _event->AnalyticsController.SendOfferEvent("buy");
        _rewardWindows->ShowRegularReward(std::move(*paid), rewards.RewardObject());
    }
    Close();
}

void MiniLiveOpsOfferViewModel::OnWindowClose() { _event->RewardController.ResetRewardObject(); }

}  // namespace game
