#pragma once

#include <optional>
#include <variant>

#include "framework/rewards/reward_entry.h"
#include "offers/i_rewards_popup_helper.h"
#include "offers/ui/rewards/offer_reward_icon_helper.h"
#include "ui/sequence/window_popup_queue.h"

namespace game {

class GameAction;
class GameState;
class IBoosterService;
class NewsDataProvider;
class OfferRewardPopUpViewModel;
class RewardObjectUIController;
class ShownWallet;
struct RewardObject;

// Shows granted rewards, one window at a time and main rewards first. The auto queue waits meanwhile. The save
// remembers rewards until their window has closed; those left from the last run are shown first in the next one.
class RewardsPopupHelper final : public IRewardsPopupHelper, public engine::Tracked {
public:
    // Where the board items of the rewards are: in an object that the window drops onto the board (null when there are
    // none), or in the gift of the window below.
    using Gift = std::variant<std::shared_ptr<RewardObject>, engine::Ref<RewardObjectUIController>>;
    using Icons = std::optional<IconOverrideSource>;

    RewardsPopupHelper(UIWindowsService& windows, ApplicationEntry& application, ShownWallet& wallet,
                       const IBoosterService& boosters, NewsDataProvider& news, GameState& state);

    // Shows each booster in a window that explains it, and all other rewards together.
    void ShowRewards(RewardEntries rewards, Gift gift);

    void ShowRegularReward(std::string rewardId, int amount, Gift gift);
    void ShowRegularReward(RewardEntries rewards, Gift gift, Icons icons = {});
    engine::Task<> ShowRegularRewardWithDelay(RewardEntries rewards, Gift gift, Icons icons, float seconds);
    void ShowMainReward(RewardEntries rewards, Gift gift, Icons icons = {});
    void ShowBoosterReward(std::string boosterId, int amount, Gift gift);
    // For rewards that have been paid, but are shown later: remember them when they are paid, and forget them just
    // before they are shown.
    void Remember(const RewardEntries& rewards);
    void Forget(const RewardEntries& rewards);
    // For rewards in a window of another queue. If the player closes the game before he has closed that window, he is
    // shown the rewards here at the next start.
    void RememberUntilSeen(GameAction& window, const RewardEntries& rewards);
    // Queues any other window among those of regular rewards.
    template <class T>
    void ShowInTurn(std::function<void(T&)> fill, int priority = kRegularReward) {
        _rewardPopupQueue.OpenWindow<T>(std::move(fill), priority).Forget();
        QueueNextWindow().Forget();
    }

    // The callback runs once, when the next reward window closes.
    engine::ListenerId AddCloseCallback(std::function<void(UiWindowBase&)> callback);
    void RemoveCloseCallback(engine::ListenerId id) { _callbacks.Remove(id); }
    bool IsQueueEmpty() const override;

private:
    static constexpr int kMainReward = 0;
    static constexpr int kRegularReward = 1;

    using Fill = std::function<void(OfferRewardPopUpViewModel&)>;

    template <class T>
    void Show(const RewardEntries& rewards, Fill fill, int priority = kRegularReward);
    void ShowWhatWasLeft();
    engine::Task<> QueueNextWindow();
    void OnWindowClosed(UiWindowBase& window);

    WindowPopupQueue _rewardPopupQueue;
    ShownWallet& _wallet;
    const IBoosterService& _boosters;
    NewsDataProvider& _news;
    GameState& _state;
    RewardEntries _shown;  // the rewards in the open window
    engine::Event<UiWindowBase&> _callbacks;
};

}  // namespace game
