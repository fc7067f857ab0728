#pragma once

#include <memory>
#include <string>
#include <string_view>
#include <vector>

#include "ui/counters/shown_wallet.h"
#include "ui/windows/animated_window_base.h"

// Windows for rewards that the island's rules have paid already. Board items are shown in the gift, and drop onto the
// board when the window closes.
namespace game {

class DecorationViewModel;
class IConfigManager;
class LiveOpsIslandProcessor;
class LiveOpsIslandsService;
class PopupRewardsAnimator;
class RewardList;
class RewardObjectUIController;
struct LiveOpsIslandColorMapLevelSettings;
struct LiveOpsIslandRewardConfig;
struct RewardObject;

class IslandRewardWindow : public AnimatedWindowBase {
public:
    void Construct(IConfigManager& configs, LiveOpsIslandsService& islands,
                   const LiveOpsIslandColorMapLevelSettings& settings);

    RECORD_FROM(AnimatedWindowBase, IslandRewardWindow, rewardObjectUIController, decorationViewModel)

protected:
    // The island that runs. Logs an error and returns null when there is none.
    LiveOpsIslandProcessor* FindIsland(std::string_view logTag = "[LiveOps Islands]");
    void Dress(const std::string& levelId);
    void OnWindowClose() override;
    // Called when the window has handed out the items.
    virtual void Release(LiveOpsIslandProcessor& island) = 0;

    engine::Ref<RewardObjectUIController> rewardObjectUIController;
    IConfigManager* _configs = nullptr;

private:
    engine::Ref<DecorationViewModel> decorationViewModel;  // may be absent
    LiveOpsIslandsService* _islands = nullptr;
    const LiveOpsIslandColorMapLevelSettings* _settings = nullptr;
    std::string _islandId;
};

// Has a row of rewards that fly to their counters when the window closes.
class IslandRewardListWindow : public IslandRewardWindow {
    RECORD_FROM(IslandRewardWindow, IslandRewardListWindow, _rewards, popupRewardsAnimator)

protected:
    void ShowRewards(const LiveOpsIslandRewardConfig& reward, std::shared_ptr<RewardObject> items,
                     ShownWallet::Withheld paid);
    void OnBeforeClose() override;

private:
    engine::Ref<RewardList> _rewards;
    engine::Ref<PopupRewardsAnimator> popupRewardsAnimator;
    std::shared_ptr<RewardObject> _items;
};

// A newly found item of the main chain.
class ExploredMainChainEntityViewModel final : public IslandRewardListWindow {
public:
    int CurrentIndex = 0;  // from 1
    int TotalCount = 0;
    bool HasPrevious = false;
    bool HasNext = false;
    std::string PreviousRewardIcon;
    std::string CurrentRewardIcon;
    std::string Words;  // a text's key

    void Init(const std::vector<std::string>& chain, int index, const LiveOpsIslandRewardConfig& reward,
              ShownWallet::Withheld paid);

    BOUND(CurrentIndex, TotalCount, HasPrevious, HasNext, PreviousRewardIcon, CurrentRewardIcon, Words)
    RECORD_FROM(IslandRewardListWindow, ExploredMainChainEntityViewModel)

private:
    void Release(LiveOpsIslandProcessor& island) override;
};

// A totem has opened an area.
class NewAreaOpenedViewModel final : public IslandRewardListWindow {
public:
    engine::Property<std::string> AreaLockerIcon{this};

    void Init(const LiveOpsIslandRewardConfig& reward, ShownWallet::Withheld paid);

    BOUND(AreaLockerIcon)
    RECORD_FROM(IslandRewardListWindow, NewAreaOpenedViewModel)

private:
    void Release(LiveOpsIslandProcessor& island) override;
};

// The main chain is complete, and the player gets something to take home.
class ChainFinishedEntityViewModel final : public IslandRewardWindow {
public:
    std::string RewardIcon;

    void SetData(const LiveOpsIslandRewardConfig& reward);

    BOUND(RewardIcon)
    RECORD_FROM(IslandRewardWindow, ChainFinishedEntityViewModel)

private:
    void Release(LiveOpsIslandProcessor& island) override;
};

}  // namespace game
