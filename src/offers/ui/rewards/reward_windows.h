#pragma once

#include "engine/time/time_span.h"
#include "offers/ui/rewards/offer_reward_pop_up_view_model.h"

namespace game {

class GiftRewardAnimation;
class IConfigManager;

class DefaultOfferRewardPopUpViewModel final : public OfferRewardPopUpViewModel {
    RECORD_FROM(OfferRewardPopUpViewModel, DefaultOfferRewardPopUpViewModel)
};

// The rewards come in a box: the first tap opens it, the second claims them.
class MainOfferRewardPopUpViewModel final : public OfferRewardPopUpViewModel {
public:
    struct AnimationData {
        RewardPopupVisualType VisualType{};
        engine::Ref<GiftRewardAnimation> RewardAnimation;
        RECORD(AnimationData, VisualType, RewardAnimation)
    };

    engine::Property<bool> IsRewardShown{this};

    void ClaimReward() override;

    BOUND(IsRewardShown)
    RECORD_FROM(OfferRewardPopUpViewModel, MainOfferRewardPopUpViewModel, animationsData)

private:
    void OnInitialized() override;
    GiftRewardAnimation& Gift() const;

    std::vector<AnimationData> animationsData;
};

// Explains a booster, which is working already.
class BoosterOfferRewardPopUpViewModel final : public OfferRewardPopUpViewModel {
public:
    engine::Property<std::string> Icon{this};
    engine::Property<std::string> Description{this};
    engine::Property<bool> HasTimer{this};
    engine::Property<engine::TimeSpan> Timer{this};

    void Construct(IConfigManager& configs) { _configs = &configs; }
    void FillReward(const std::string& boosterId, int) override;
    void ClaimReward() override { Close(); }

    BOUND(Icon, Description, HasTimer, Timer)
    RECORD_FROM(OfferRewardPopUpViewModel, BoosterOfferRewardPopUpViewModel, iconTransform)

private:
    engine::Ref<engine::Object> iconTransform;
    const IConfigManager* _configs = nullptr;
};

}  // namespace game
