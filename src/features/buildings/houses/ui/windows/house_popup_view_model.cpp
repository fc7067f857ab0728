/*
 * Shows a finished house and keeps its timer current. Init copies the name, stars, rating and
 * rewards once, then calls OnUpdate, which reads the timer and the price anew each time. The
 * buttons either pay to end the timer through a command or open a further window. RewardsOfRank
 * serves both the popup's own list, for the current rank, and the table of all ranks that
 * RewardsInfo builds once and keeps.
 */
#include "features/buildings/houses/ui/windows/house_popup_view_model.h"

#include <algorithm>

#include "board/entities/instant_complete_command.h"
#include "economy/currencies/currency_service.h"
#include "economy/rewards/reward_processor.h"
#include "engine/scene/define_component.h"
#include "engine/strings/format.h"
#include "features/buildings/houses/house_rank.h"
#include "features/buildings/houses/ui/windows/house_info_popups.h"
#include "framework/commands/i_commands_processor.h"
#include "save/config/entities/building_configs.h"
#include "save/config/entities/game_entity_config.h"
#include "save/config/i_config_manager.h"
#include "save/config/world/reward_configs.h"
#include "save/wallet/i_wallet.h"
#include "simulation/components/building_components.h"
#include "simulation/components/component_interfaces.h"
#include "simulation/entities/game_entity.h"
#include "ui/entity/bubble_values.h"
#include "ui/entity/entity_queries.h"
#include "ui/hud/toasts/i_toasts.h"
#include "ui/view_models/icon_path.h"
#include "ui/windows/i_ui_manager.h"

DEFINE_COMPONENT(game::HousePopupViewModel)

namespace game {

using namespace engine;

float HousePopupViewModel::RatingPercents() const { return ShareOf(CurrentRating, RequiredRating); }

std::string HousePopupViewModel::RatingProgress() const { return Format("{0}/{1}", *CurrentRating, *RequiredRating); }

void HousePopupViewModel::Init(EntityPtr house) {
    _house = std::move(house);
    const auto& state = _house->Get<HouseComponent>();
    Name = _house->Config->Name;
    HouseIcon = _house->Config->IconPath;
    ShowRankStars(Stars, state.MaxRank, StarsOf(*_house));

    // At the top rank the ratings below aren't set and keep their earlier values, so the view has
    // to go by this flag.
    IsShowRating = !IsAtTopRank(state);
    if (IsShowRating) {
        CurrentRating = state.RankProgress;
        RequiredRating = RequiredRatingOf(*_house);
        // These two are computed by methods and have no property of their own that could announce
        // a change.
        OnPropertyChanged("RatingPercents", "RatingProgress");
    }

    Rewards.Clear();
    for (const std::string& id : RewardsOfRank(state.Rank)) Rewards.Add().ResourceIcon = IconPathOf(*_configs, id);
    HasRewards = !Rewards.IsEmpty();
    // Fills the timer's properties at once instead of at the next update.
    OnUpdate();
}

void HousePopupViewModel::OnUpdate() {
    // Null before Init and again after closing.
    if (!_house) return;
    const auto& timer = _house->Get<IUpdatableEntity>();
    IsShowRefresh = timer.IsActive;
    if (!timer.IsActive) return;
    RefreshTime.SetAndNotify(TimeOf(*_house));
    RefreshCurrencyCount = _currencies->GetProcessCompletePrice(timer.TimeLeft, true);
    RefreshCurrencyIcon = IconPathOf(*_configs, _currencies->ProcessCompleteCurrency);
}

Task<> HousePopupViewModel::RefreshButtonClick() {
    // Closing drops the house, so a late click has to stop before the pointer is used.
    if (IsClosing) co_return;
    auto& timer = _house->Get<IUpdatableEntity>();
    // The timer may have run out since the button was last drawn.
    if (!timer.IsActive || timer.TimeLeft <= 0) co_return;

    const std::string currency = _currencies->ProcessCompleteCurrency;
    // Calculated again for this click, because the shown price dates from the last update.
    const int price = _currencies->GetProcessCompletePrice(timer.TimeLeft, true);
    if (!_wallet->HasEnough(currency, price)) {
        _toasts->ShowNotEnoughResourcesBubble(currency, true);
        co_return;
    }
    // Takes the timer by address, so the house has to outlive the command.
    InstantCompleteCommand complete{
        &timer,
        {.IsAdded = false, .ItemId = _house->Id(), .Action = "instant_complete", .Source = "house_popup"},
        {currency},
        {price}};
    co_await _commands->Execute(std::move(complete));
}

Task<> HousePopupViewModel::RatingButtonClick() {
    if (IsClosing) co_return;
    // Holds the house while the other window loads, since closing this one in the meantime clears
    // the member.
    EntityPtr house = _house;
    auto window = co_await _windows->ShowInstanceAsync<HouseRatingInfoPopupViewModel>();
    window->Init(*house);
}

Task<> HousePopupViewModel::RewardsInfoButtonClick() {
    if (IsClosing) co_return;
    // A copy, made before the wait, so nothing after it depends on this window's house or cache.
    const HouseRewardsInfo info = RewardsInfo();
    auto window = co_await _windows->ShowInstanceAsync<HouseRewardsInfoPopupViewModel>();
    window->Init(info);
}

std::vector<std::string> HousePopupViewModel::RewardsOfRank(int rank) const {
    _rewards->CalculatePrefixes(nullptr);
    std::vector<std::string> ids;
    // Throws if the rank has no entry.
    const HouseRankProduceConfig& production = *_house->Get<HouseComponent>().ProduceConfigs.at(rank);
    for (const std::string& unitId : production.RewardConfigs) {
        const auto* unit = _configs->Get<RewardUnitConfig>(unitId);
        // An id without a config is passed over and the others still count.
        if (!unit) continue;
        for (const auto& [item, possible] : _rewards->GetPossibleRewards(*unit)) {
            for (const std::string& id : possible) {
                // Keeps the order of first appearance: a, b followed by b, c gives a, b, c.
                if (std::ranges::count(ids, id) == 0) ids.push_back(id);
            }
        }
    }
    return ids;
}

const HouseRewardsInfo& HousePopupViewModel::RewardsInfo() {
    // One lookup both finds an entry and creates a missing one. Entries of a std::map don't move,
    // so the returned reference survives later insertions.
    auto [entry, isNew] = _rewardsInfo.try_emplace(_house->Id());
    HouseRewardsInfo& info = entry->second;
    if (!isNew) return info;

    const auto& state = _house->Get<HouseComponent>();
    info.HouseIcon = HouseIcon;
    for (int rank = 0; rank < state.MaxRank; ++rank) {
        HouseRewardsInfo::Rank& line = info.Ranks.emplace_back();
        line.IsUpgraded = state.Rank >= rank;
        for (const std::string& id : RewardsOfRank(rank)) {
            // A reward without an entity config adds no icon, so a line can have fewer icons than
            // the rank has rewards.
            if (const auto* item = _configs->Get<GameEntityConfig>(id)) line.Icons.push_back(item->IconPath);
        }
    }
    return info;
}

}  // namespace game
