#pragma once

#include <memory>
#include <span>
#include <string>
#include <vector>

#include "framework/commands/i_command_handler.h"
#include "framework/rewards/reward_entry.h"
#include "services/analytics/currency_event_data.h"
#include "simulation/rewards/reward_view_type.h"

namespace game {

class AnalyticsService;
class BoardRewards;
class CurrencyService;
class EnergyService;
class GameState;
class IDecoratingService;
class IManufacturingHelperService;
class PlayerExperienceService;
class RewardProcessor;
struct ExtendedRewardObject;
struct RewardObject;

// Grants rewards: everything that the player gets goes through this command. Items for the board are left to the caller
// to show, see economy/reward_objects/gifts.h.
struct AddRewardsCommand {
    AddRewardsCommand() = default;
    AddRewardsCommand(RewardEntries rewards, CurrencyEventData analyticsData);
    AddRewardsCommand(RewardEntry reward, CurrencyEventData analyticsData);
    AddRewardsCommand(std::string id, int value, CurrencyEventData analyticsData);
    AddRewardsCommand(std::span<const std::string> ids, std::span<const int> values, CurrencyEventData analyticsData);

    RewardEntries Rewards;  // the handler replaces placeholders in this list
    CurrencyEventData AnalyticsData;
    // If set, the board items are added to this object instead of a new one. Afterwards it is the object that contains
    // them, or null when there were none.
    std::shared_ptr<game::RewardObject> RewardObject;
    std::vector<std::shared_ptr<ExtendedRewardObject>> CrossMapRewardObjects;  // created by the caller before
    bool ForceInWallet = false;                     // tools and products go into the wallet, not onto the board
    RewardViewType ViewType = RewardViewType::UFO;  // the look of a new reward object

    std::string FailureContext() const;
    RECORD(AddRewardsCommand, Rewards, AnalyticsData, ForceInWallet, ViewType)
};

// Stores nothing between runs, because a level-up runs it again while it is running.
class AddRewardsCommandHandler final : public ICommandHandler<AddRewardsCommand> {
public:
    AddRewardsCommandHandler(GameState& state, RewardProcessor& rewards, EnergyService& energy,
                             PlayerExperienceService& experience, CurrencyService& currencies,
                             IDecoratingService& decorating, IManufacturingHelperService& manufacturing,
                             BoardRewards& boardRewards, AnalyticsService& analytics)
        : _state(state),
          _rewards(rewards),
          _energy(energy),
          _experience(experience),
          _currencies(currencies),
          _decorating(decorating),
          _manufacturing(manufacturing),
          _boardRewards(boardRewards),
          _analytics(analytics) {}

    engine::Task<> Process(AddRewardsCommand& command, const CommandContext&) override;

private:
    // False for rewards that can't be granted here.
    bool TryGrant(const RewardEntry& reward, bool forceInWallet);

    GameState& _state;
    RewardProcessor& _rewards;
    EnergyService& _energy;
    PlayerExperienceService& _experience;
    CurrencyService& _currencies;
    IDecoratingService& _decorating;
    IManufacturingHelperService& _manufacturing;
    BoardRewards& _boardRewards;
    AnalyticsService& _analytics;
};

}  // namespace game
