#pragma once

#include "engine/motion/tween.h"
#include "ui/rewards/reward_view_model_behaviour.h"

namespace engine {
class CanvasGroup;
}

namespace game {

// A reward that fades in and out. Without an animation, the fade ends in its first step.
class RewardPreviewViewModel : public engine::Component {
public:
    // Starts invisible, with another reward.
    engine::Tween Show(bool withAnimation, std::string rewardId, std::string iconPath, int amount, RewardRarity rarity);
    engine::Tween Show(bool withAnimation) { return DoFade(1, withAnimation); }
    engine::Tween Hide(bool withAnimation) { return DoFade(0, withAnimation); }
    engine::Tween DoFade(float alpha, bool withAnimation);

    RECORD_FROM(engine::Component, RewardPreviewViewModel, _rewardView, _canvasGroup, _fadeDuration)

private:
    engine::Ref<RewardViewModelBehaviour> _rewardView;
    engine::Ref<engine::CanvasGroup> _canvasGroup;
    float _fadeDuration = 0.2f;
};

}  // namespace game
