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

// Shows granted rewards one window at a time, main rewards first. The auto queue waits meanwhile. The save remembers
// them until their window has closed: what is left over from the last run comes first in the next.
class RewardsPopupHelper final : public IRewardsPopupHelper, public engine::Tracked {
public:
    // What the items among the rewards lie in: an object that the window then drops onto the board (null without
    // items), or the gift of the window below.
    using Gift = std::variant<std::shared_ptr<RewardObject>, engine::Ref<RewardObjectUIController>>;
    using Icons = std::optional<IconOverrideSource>;

    RewardsPopupHelper(UIWindowsService& windows, ApplicationEntry& application, ShownWallet& wallet,
                       const IBoosterService& boosters, NewsDataProvider& news, GameState& state);

    // Each booster in a window that explains it, all others in one.
    void ShowRewards(RewardEntries rewards, Gift gift);

    void ShowRegularReward(std::string rewardId, int amount, Gift gift);
    void ShowRegularReward(RewardEntries rewards, Gift gift, Icons icons = {});
    engine::Task<> ShowRegularRewardWithDelay(RewardEntries rewards, Gift gift, Icons icons, float seconds);
    void ShowMainReward(RewardEntries rewards, Gift gift, Icons icons = {});
    void ShowBoosterReward(std::string boosterId, int amount, Gift gift);
    // For what has been paid, but is to be shown later: the same rewards are forgotten just before they are shown.
    void Remember(const RewardEntries& rewards);
    void Forget(const RewardEntries& rewards);
    // For a window of another queue: whoever leaves the game before he has closed it is shown the rewards here.
    void RememberUntilSeen(GameAction& window, const RewardEntries& rewards);
    // Any other window that is to take its turn among the regular rewards.
    template <class T>
    void ShowInTurn(std::function<void(T&)> fill, int priority = kRegularReward) {
        _rewardPopupQueue.OpenWindow<T>(std::move(fill), priority).Forget();
        QueueNextWindow().Forget();
    }

    // It runs once, when the next of these windows closes.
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
    RewardEntries _shown;  // by the open window
    engine::Event<UiWindowBase&> _callbacks;
};

}  // namespace game
