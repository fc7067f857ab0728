#include "offers/ui/rewards/rewards_popup_helper.h"

#include "engine/tasks/wait.h"
#include "offers/ui/rewards/reward_windows.h"
#include "ui/counters/shown_wallet.h"
#include "ui/rewards/reward_object_ui_controller.h"

namespace game {

using namespace engine;

namespace {

using RewardGift = RewardsPopupHelper::Gift;

void InitWithGift(OfferRewardPopUpViewModel& window, const RewardGift& gift) {
    if (const auto* object = std::get_if<std::shared_ptr<RewardObject>>(&gift)) return window.Init(*object);
    window.Init(std::get<Ref<RewardObjectUIController>>(gift).Get(), RewardPopupVisualType::Offer);
}

auto FillWithOne(ShownWallet::Withheld reward, RewardGift gift) {
    return [reward = std::move(reward), gift = std::move(gift)](OfferRewardPopUpViewModel& window) mutable {
        InitWithGift(window, gift);
        const RewardEntry& only = reward->Rewards().front();
        window.FillReward(only.ResourceID, only.Amount);
        window.PaidBefore = std::exchange(reward, {});
    };
}

auto FillWithAll(ShownWallet::Withheld rewards, RewardGift gift, RewardsPopupHelper::Icons icons) {
    return [rewards = std::move(rewards), gift = std::move(gift),
            icons = std::move(icons)](OfferRewardPopUpViewModel& window) mutable {
        InitWithGift(window, gift);
        window.FillRewards(rewards->Rewards(), icons ? &*icons : nullptr);
        window.PaidBefore = std::exchange(rewards, {});
    };
}

}  // namespace

RewardsPopupHelper::RewardsPopupHelper(UIWindowsService& windows, ApplicationEntry& application, ShownWallet& wallet)
    : _rewardPopupQueue(windows, application), _wallet(wallet) {
    _rewardPopupQueue.WindowClosed.Add(*this, [this](UiWindowBase& window) { OnWindowClosed(window); });
}

void RewardsPopupHelper::ShowRegularReward(std::string rewardId, int amount, Gift gift) {
    ShowInTurn<DefaultOfferRewardPopUpViewModel>(
        FillWithOne(_wallet.Withhold({{std::move(rewardId), amount}}), std::move(gift)));
}

void RewardsPopupHelper::ShowRegularReward(RewardEntries rewards, Gift gift, Icons icons) {
    ShowInTurn<DefaultOfferRewardPopUpViewModel>(
        FillWithAll(_wallet.Withhold(std::move(rewards)), std::move(gift), std::move(icons)));
}

Task<> RewardsPopupHelper::ShowRegularRewardWithDelay(RewardEntries rewards, Gift gift, Icons icons, float seconds) {
    Ref<RewardsPopupHelper> self = this;
    ShownWallet::Withheld withheld = _wallet.Withhold(std::move(rewards));
    co_await Seconds(seconds);
    if (!self) co_return;
    ShowInTurn<DefaultOfferRewardPopUpViewModel>(FillWithAll(std::move(withheld), std::move(gift), std::move(icons)));
}

void RewardsPopupHelper::ShowMainReward(RewardEntries rewards, Gift gift, Icons icons) {
    ShowInTurn<MainOfferRewardPopUpViewModel>(
        FillWithAll(_wallet.Withhold(std::move(rewards)), std::move(gift), std::move(icons)), kMainReward);
}

void RewardsPopupHelper::ShowBoosterReward(std::string boosterId, int amount, Gift gift) {
    ShowInTurn<BoosterOfferRewardPopUpViewModel>(
        FillWithOne(_wallet.Withhold({{std::move(boosterId), amount}}), std::move(gift)));
}

ListenerId RewardsPopupHelper::AddCloseCallback(std::function<void(UiWindowBase&)> callback) {
    return _callbacks.Add(std::move(callback));
}

bool RewardsPopupHelper::IsQueueEmpty() const {
    return _rewardPopupQueue.PopupsList().IsEmpty() && !_rewardPopupQueue.CurrentPopupWindow;
}

// The frame between lets all requests of one moment come in, so that their priorities count.
Task<> RewardsPopupHelper::QueueNextWindow() {
    Ref<RewardsPopupHelper> self = this;
    co_await NextFrame();
    if (self) co_await _rewardPopupQueue.OpenNextWindow();
}

void RewardsPopupHelper::OnWindowClosed(UiWindowBase& window) {
    // Not at once: the next may be this very window, which is not done with closing.
    QueueNextWindow().Forget();
    Event<UiWindowBase&> callbacks = _callbacks;
    _callbacks.Clear();
    callbacks(window);
}

}  // namespace game
