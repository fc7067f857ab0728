/*
 * Splits the map's arrow into content and movement. The view model holds the price, the amount and
 * the reason against healing. The animator moves that view model's frame to the anchor of an area
 * and sets its IsHidden. A separate view model shows the amount of healing items alone. Each
 * UpdateData reads the wallet anew, so Construct has to come before it.
 */
#pragma once

#include <optional>
#include <string>
#include <vector>

#include "engine/tasks/cancel.h"
#include "engine/tasks/task.h"
#include "engine/ui/reason.h"
#include "ui/view_models/view_model_behaviour.h"

namespace engine {
class Animator;
class Frame;
}  // namespace engine

namespace game {

class AnimatedWindowBase;
class IConfigManager;
class ITwistedAreaServiceAdapter;
class ITwistedParkVariantService;
class IWallet;

// Points to the area that can be healed next, and shows the price. A tap heals the area.
class TwistedParkMapArrowViewModel final : public ViewModelBehaviour {
public:
    engine::Property<int> HealingItemsAmount{this};
    engine::Property<int> HealingItemsToHeal{this};
    engine::Property<std::string> HealingItemIcon{this};
    engine::Property<bool> IsEnoughItemsToHeal{this};
    // Empty exactly when UpdateData sets CanHeal, otherwise the reason to show.
    engine::Property<std::optional<engine::Reason>> WhyNotHeal{this};
    engine::Property<bool> CanHeal{this};
    engine::Property<bool> IsMoreThanNeedItems{this};
    // Set by TwistedParkMapArrowAnimator, not by UpdateData.
    engine::Property<bool> IsHidden{this};

    void Construct(ITwistedAreaServiceAdapter& park, ITwistedParkVariantService& variants, IConfigManager& configs,
                   IWallet& wallet);
    void UpdateData();
    void OnClick();
    engine::Frame& RectTransform() const;

    BOUND(HealingItemsAmount, HealingItemsToHeal, HealingItemIcon, IsEnoughItemsToHeal, IsMoreThanNeedItems, IsHidden,
          WhyNotHeal, CanHeal, OnClick)
    RECORD_FROM(ViewModelBehaviour, TwistedParkMapArrowViewModel, _rootWindow)

private:
    engine::Ref<AnimatedWindowBase> _rootWindow;
    ITwistedAreaServiceAdapter* _park = nullptr;
    const ITwistedParkVariantService* _variants = nullptr;
    const IConfigManager* _configs = nullptr;
    const IWallet* _wallet = nullptr;
};

// Where the arrow points to an area.
struct ArrowAnchorData {
    // Compared with the area's own index, not its position in a list. If two anchors share an
    // index, the first one is used.
    int Index = 0;
    engine::Ref<engine::Frame> Transform;
    RECORD(ArrowAnchorData, Index, Transform)
};

// Both ways to an area go through AnchorOf: InitState places the arrow at once, UpdateState lets
// it jump and ends after the landing.
class TwistedParkMapArrowAnimator final : public engine::Component {
public:
    void InitState(int areaIndex);
    engine::Task<> UpdateState(int areaIndex, engine::CancelToken token);
    void SetHiddenState();

    RECORD_FROM(engine::Component, TwistedParkMapArrowAnimator, _arrow, _animator, _anchors, jumpPower,
                jumpPreparationDuration, jumpDuration, jumpLandingDuration)

private:
    const ArrowAnchorData* AnchorOf(int areaIndex) const;

    engine::Ref<TwistedParkMapArrowViewModel> _arrow;
    engine::Ref<engine::Animator> _animator;
    std::vector<ArrowAnchorData> _anchors;
    // The extra height in the middle of the jump, in the units of the frame's position.
    float jumpPower = 0;
    // The three times follow one another. With 0.2, 0.5 and 0.3 the jump starts after 0.2 and
    // UpdateState ends after 1.0.
    float jumpPreparationDuration = 0;
    float jumpDuration = 0;
    float jumpLandingDuration = 0;
};

// Shows how many healing items the player has.
class HealingItemsCurrencyViewModel final : public ViewModelBehaviour {
public:
    // As fresh as the last UpdateData.
    engine::Property<int> Amount{this};

    void Construct(IWallet& wallet) { _wallet = &wallet; }
    void UpdateData();

    BOUND(Amount)
    RECORD_FROM(ViewModelBehaviour, HealingItemsCurrencyViewModel)

private:
    const IWallet* _wallet = nullptr;
};

}  // namespace game
