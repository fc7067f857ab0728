/*
 * Declares the popup of a finished house, which mixes data set once with data renewed at each
 * update. Construct stores the services, Init takes the house and fills the properties, OnUpdate
 * renews those of the timer, and OnWindowClose lets the house go. The click methods work on the
 * same house, so they need Init first.
 */
#pragma once

#include <map>
#include <string>
#include <vector>

#include "engine/binding/observable_list.h"
#include "engine/binding/property.h"
#include "engine/scene/component.h"
#include "engine/tasks/task.h"
#include "features/buildings/houses/ui/windows/house_rewards_info_popup_view_model.h"
#include "features/buildings/houses/ui/windows/house_window_items.h"
#include "framework/utils/time_info.h"
#include "simulation/entities/entity_ptr.h"
#include "ui/windows/animated_window_base.h"

namespace game {

class CurrencyService;
class ICommandsProcessor;
class IConfigManager;
class IToasts;
class IUiManager;
class IWallet;
class RewardProcessor;

// The window of a finished house: its rank, its rating, what it gives, and the price for ending its timer.
class HousePopupViewModel : public AnimatedWindowBase, public engine::IUpdated {
public:
    engine::Property<std::string> Name{this};  // a text's key
    engine::Property<std::string> HouseIcon{this};
    engine::ObservableList<RankItemViewModel> Stars;
    engine::Property<bool> IsShowRating{this};
    // Both ratings are set only below the top rank.
    engine::Property<int> CurrentRating{this};
    engine::Property<int> RequiredRating{this};
    engine::ObservableList<HouseRewardItemViewModel> Rewards;
    engine::Property<bool> HasRewards{this};
    engine::Property<bool> IsShowRefresh{this};
    // Time, price and currency are written only while the timer is active; otherwise they keep
    // their last values.
    engine::Property<TimeInfo> RefreshTime{this};
    engine::Property<int> RefreshCurrencyCount{this};
    engine::Property<std::string> RefreshCurrencyIcon{this};

    // Computed from the two ratings at each read.
    float RatingPercents() const;
    std::string RatingProgress() const;

    void Construct(IConfigManager& configs, RewardProcessor& rewards, CurrencyService& currencies, IWallet& wallet,
                   ICommandsProcessor& commands, IUiManager& windows, IToasts& toasts) {
        // Plain pointers that own nothing, so the services have to outlive the window.
        _configs = &configs;
        _rewards = &rewards;
        _currencies = &currencies;
        _wallet = &wallet;
        _commands = &commands;
        _windows = &windows;
        _toasts = &toasts;
    }
    // Can be called again, since the lists are cleared before they are filled.
    void Init(EntityPtr house);

    engine::Task<> RefreshButtonClick();
    engine::Task<> RatingButtonClick();
    engine::Task<> RewardsInfoButtonClick();

    void OnUpdate() override;

    BOUND(Name, HouseIcon, Stars, IsShowRating, CurrentRating, RequiredRating, RatingPercents, RatingProgress, Rewards,
          HasRewards, IsShowRefresh, RefreshTime, RefreshCurrencyCount, RefreshCurrencyIcon, RefreshButtonClick,
          RatingButtonClick, RewardsInfoButtonClick)
    RECORD_FROM(AnimatedWindowBase, HousePopupViewModel)

private:
    // After this OnUpdate returns at once.
    void OnWindowClose() override { _house = nullptr; }
    // Ids without duplicates. Needs a house, and a rank that has a production config.
    std::vector<std::string> RewardsOfRank(int rank) const;
    // The reference points into the map below.
    const HouseRewardsInfo& RewardsInfo();

    IConfigManager* _configs = nullptr;
    RewardProcessor* _rewards = nullptr;
    CurrencyService* _currencies = nullptr;
    IWallet* _wallet = nullptr;
    ICommandsProcessor* _commands = nullptr;
    IUiManager* _windows = nullptr;
    IToasts* _toasts = nullptr;
    EntityPtr _house;
    std::map<std::string, HouseRewardsInfo> _rewardsInfo;  // for each house; calculated when first needed
};

}  // namespace game
