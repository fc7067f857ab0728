#pragma once

#include <memory>

#include "engine/scene/template.h"
#include "engine/tasks/task.h"
#include "framework/rewards/reward_entry.h"
#include "ui/counters/shown_wallet.h"
#include "ui/windows/animated_window_base.h"

namespace game {

class ChainOfferRewardViewModel;
class GameState;
class OfferInfoController;
class OfferRewardIconHelper;
class RewardAnimationHelper;
class RewardObjectUIController;
class UIOffersInfoService;
struct IconOverrideSource;
struct RewardObject;

enum class RewardPopupVisualType { Offer, Islands };
ENUM_NAMES(RewardPopupVisualType, Offer, Islands)

// Shows rewards that have been granted, and at a tap sends them off. Its opener calls one Init, then one Fill.
class OfferRewardPopUpViewModel : public AnimatedWindowBase {
public:
    engine::Property<RewardPopupVisualType> VisualType{this};
    // The counters wait until these have set off.
    ShownWallet::Withheld PaidBefore;

    void Construct(engine::Container& container, GameState& state, RewardAnimationHelper& flights,
                   OfferRewardIconHelper& icons, UIOffersInfoService& overlay);

    // Items fly into the gift of the window below; without one, into its own.
    void Init(RewardObjectUIController* controller, RewardPopupVisualType visualType);
    // Its own gift shows the object, and drops it onto the board in the end. Null when no reward is an item.
    void Init(std::shared_ptr<RewardObject> object);
    void FillRewards(const RewardEntries& rewards, const IconOverrideSource* icons = nullptr);
    virtual void FillReward(const std::string& rewardId, int amount);
    virtual void ClaimReward();

    BOUND(VisualType, ClaimReward)
    RECORD_FROM(AnimatedWindowBase, OfferRewardPopUpViewModel, _rewardTemplate, _rewardsContainer,
                _rewardObjectUIController, _sendCurrencyDelay, _offerInfoController)

protected:
    virtual void OnInitialized() {}
    void OnWindowClose() override;
    void SendOff(engine::Object& source, const std::string& rewardId, int amount);

    bool RewardClaimed = false;
    engine::Ref<OfferInfoController> _offerInfoController;

private:
    using Items = std::vector<engine::Ref<ChainOfferRewardViewModel>>;

    void AddItem(const std::string& rewardId, std::string icon, int amount);
    engine::Task<> SendOffInTurn(Items items);

    engine::TemplateRef _rewardTemplate;
    engine::Ref<engine::Object> _rewardsContainer;
    engine::Ref<RewardObjectUIController> _rewardObjectUIController;
    float _sendCurrencyDelay = 0.45f;  // after each reward

    engine::Container* _container = nullptr;
    const GameState* _state = nullptr;
    RewardAnimationHelper* _flights = nullptr;
    const OfferRewardIconHelper* _icons = nullptr;
    UIOffersInfoService* _overlay = nullptr;
    engine::Ref<RewardObjectUIController> _giftInUse;
    Items _items;
};

}  // namespace game
