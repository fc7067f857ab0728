#include "offers/ui/rewards/rewards_popup_helper.h"

#include <utility>

#include "economy/rewards/reward_lists.h"
#include "engine/tasks/wait.h"
#include "offers/ui/rewards/reward_windows.h"
#include "save/sections/news_data.h"
#include "simulation/boosters/i_booster_service.h"
#include "simulation/game_state.h"
#include "startup/application_entry.h"
#include "ui/counters/shown_wallet.h"
#include "ui/rewards/reward_object_ui_controller.h"
#include "ui/sequence/game_action.h"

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

RewardsPopupHelper::RewardsPopupHelper(UIWindowsService& windows, ApplicationEntry& application, ShownWallet& wallet,
                                       const IBoosterService& boosters, NewsDataProvider& news, GameState& state)
    : _rewardPopupQueue(windows, application), _wallet(wallet), _boosters(boosters), _news(news), _state(state) {
    _rewardPopupQueue.WindowClosed.Add(*this, [this](UiWindowBase& window) { OnWindowClosed(window); });
    application.InGame.Add(*this, [this, &application] {
        application.InGame.RemoveAllOf(*this);
        ShowWhatWasLeft();
    });
}

void RewardsPopupHelper::ShowRewards(RewardEntries rewards, Gift gift) {
    std::erase_if(rewards, [&](const RewardEntry& reward) {
        if (!_boosters.IsBooster(reward.ResourceID)) return false;
        ShowBoosterReward(reward.ResourceID, reward.Amount, gift);
        return true;
    });
    if (!rewards.empty()) ShowRegularReward(std::move(rewards), std::move(gift));
}

void RewardsPopupHelper::ShowRegularReward(std::string rewardId, int amount, Gift gift) {
    const RewardEntries reward{{std::move(rewardId), amount}};
    Show<DefaultOfferRewardPopUpViewModel>(reward, FillWithOne(_wallet.Withhold(reward), std::move(gift)));
}

void RewardsPopupHelper::ShowRegularReward(RewardEntries rewards, Gift gift, Icons icons) {
    Show<DefaultOfferRewardPopUpViewModel>(rewards,
                                           FillWithAll(_wallet.Withhold(rewards), std::move(gift), std::move(icons)));
}

Task<> RewardsPopupHelper::ShowRegularRewardWithDelay(RewardEntries rewards, Gift gift, Icons icons, float seconds) {
    Ref<RewardsPopupHelper> self = this;
    ShownWallet::Withheld withheld = _wallet.Withhold(rewards);
    Remember(rewards);
    co_await Seconds(seconds);
    if (!self) co_return;
    Forget(rewards);
    ShowRegularReward(std::move(rewards), std::move(gift), std::move(icons));
}

void RewardsPopupHelper::ShowMainReward(RewardEntries rewards, Gift gift, Icons icons) {
    Show<MainOfferRewardPopUpViewModel>(
        rewards, FillWithAll(_wallet.Withhold(rewards), std::move(gift), std::move(icons)), kMainReward);
}

void RewardsPopupHelper::ShowBoosterReward(std::string boosterId, int amount, Gift gift) {
    const RewardEntries reward{{std::move(boosterId), amount}};
    Show<BoosterOfferRewardPopUpViewModel>(reward, FillWithOne(_wallet.Withhold(reward), std::move(gift)));
}

template <class T>
void RewardsPopupHelper::Show(const RewardEntries& rewards, Fill fill, int priority) {
    Remember(rewards);
    auto show = [this, rewards, fill = std::move(fill)](T& window) {
        Forget(std::exchange(_shown, rewards));
        fill(window);
    };
    ShowInTurn<T>(std::move(show), priority);
}

void RewardsPopupHelper::Remember(const RewardEntries& rewards) {
    SumInto(_news.Data.GetOrCreate().Add(NewsKind::Reward, "", "").Prize, rewards);
    _state.IsDirty = true;
}

void RewardsPopupHelper::Forget(const RewardEntries& rewards) {
    NewsItem* untold = _news.Data ? _news.Data->Find(NewsKind::Reward, "") : nullptr;
    if (!untold) return;
    TakeFrom(untold->Prize, rewards);
    if (untold->Prize.empty()) _news.Data->Forget(NewsKind::Reward, "");
    _state.IsDirty = true;
}

void RewardsPopupHelper::RememberUntilSeen(GameAction& window, const RewardEntries& rewards) {
    Remember(rewards);
    window.OnSeen = [this, rewards] { Forget(rewards); };
}

// Board items of the last run lie on the board already, so there is no gift.
void RewardsPopupHelper::ShowWhatWasLeft() {
    const NewsItem* untold = _news.Data ? _news.Data->Find(NewsKind::Reward, "") : nullptr;
    if (!untold) return;
    RewardEntries left = untold->Prize;
    Forget(left);
    ShowRewards(std::move(left), {});
}

ListenerId RewardsPopupHelper::AddCloseCallback(std::function<void(UiWindowBase&)> callback) {
    return _callbacks.Add(std::move(callback));
}

bool RewardsPopupHelper::IsQueueEmpty() const {
    return _rewardPopupQueue.PopupsList().IsEmpty() && !_rewardPopupQueue.CurrentPopupWindow;
}

// Waits for one frame, so that all windows requested in this one are sorted by priority.
Task<> RewardsPopupHelper::QueueNextWindow() {
    Ref<RewardsPopupHelper> self = this;
    co_await NextFrame();
    if (self) co_await _rewardPopupQueue.OpenNextWindow();
}

void RewardsPopupHelper::OnWindowClosed(UiWindowBase& window) {
    // Waits for a frame, because the next window may be this one again, which hasn't finished closing.
    QueueNextWindow().Forget();
    Forget(std::exchange(_shown, {}));
    Event<UiWindowBase&> callbacks = _callbacks;
    _callbacks.Clear();
    callbacks(window);
}

}  // namespace game
