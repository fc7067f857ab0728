#pragma once

#include <string>

#include "ui/view_models/view_model_behaviour.h"

namespace engine {
class CanvasGroup;
}

namespace game {

// The preview of a reward.
class OfferContentItem final : public ViewModelBehaviour {
public:
    engine::Property<std::string> ItemIcon{this};
    engine::Property<int> ItemAmount{this};
    engine::Property<bool> IsCurrency{this};
    engine::Property<std::string> Prefix{this};  // the text before the amount

    // Shows the amount as "x3", whatever the reward is.
    void ShowCounted(std::string icon, int amount);

    BOUND(ItemIcon, ItemAmount, IsCurrency, Prefix)
    RECORD_FROM(ViewModelBehaviour, OfferContentItem)
};

// A reward in a reward window. It fades when it has flown off.
class ChainOfferRewardViewModel final : public ViewModelBehaviour {
public:
    std::string CurrencyId;  // the id of any reward, not only of currencies
    engine::Property<std::string> Icon{this};
    engine::Property<int> Amount{this};
    engine::Property<std::string> Prefix{this};
    engine::Property<bool> IsCurrency{this};

    void Show(const std::string& rewardId, std::string icon, int amount);
    void Fade();

    BOUND(Icon, Amount, Prefix, IsCurrency)
    RECORD_FROM(ViewModelBehaviour, ChainOfferRewardViewModel, _fadeGroup, _fadeAlphaTarget, _fadeDuration)

private:
    engine::Ref<engine::CanvasGroup> _fadeGroup;
    float _fadeAlphaTarget = 0.3f;
    float _fadeDuration = 0.2f;
};

}  // namespace game
