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

// Shows rewards that have been granted. A tap lets them fly off. Whoever opens it calls one Init, then one Fill
// function.
class OfferRewardPopUpViewModel : public AnimatedWindowBase {
public:
    engine::Property<RewardPopupVisualType> VisualType{this};
    // The counters change only when these rewards have flown off.
    ShownWallet::Withheld PaidBefore;

    void Construct(engine::Container& container, GameState& state, RewardAnimationHelper& flights,
                   OfferRewardIconHelper& icons, UIOffersInfoService& overlay);

    // Items fly into the gift of the window below. Without a controller, they fly into this window's own gift.
    void Init(RewardObjectUIController* controller, RewardPopupVisualType visualType);
    // The window's own gift shows the reward object, and drops it onto the board when the window closes. Null when no
    // reward is an item.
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
    float _sendCurrencyDelay = 0.45f;  // the pause after each reward, in seconds

    engine::Container* _container = nullptr;
    const GameState* _state = nullptr;
    RewardAnimationHelper* _flights = nullptr;
    const OfferRewardIconHelper* _icons = nullptr;
    UIOffersInfoService* _overlay = nullptr;
    engine::Ref<RewardObjectUIController> _giftInUse;
    Items _items;
};

}  // namespace game
