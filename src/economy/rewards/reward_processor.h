#pragma once

#include <optional>
#include <span>
#include <string>
#include <string_view>
#include <vector>

#include "engine/collections/ordered_map.h"
#include "framework/rewards/reward_entry.h"
#include "save/config/i_config_requester.h"

namespace game {

class GameEntity;
class IAvatarsService;
class IConfigManager;
class RewardPlaceholders;
struct IHasWeightedRewards;
struct RewardUnitConfig;
struct SelectionCollectionRewardConfig;

// Turns reward configs into lists of rewards. Placeholders depend on the entity that pays the reward, which may be
// null. Throws for a config from which nothing can be drawn.
class RewardProcessor final : public IConfigRequester {
public:
    using Ids = std::vector<std::string>;

    RewardProcessor(IConfigManager& configs, RewardPlaceholders& placeholders, IAvatarsService& avatars)
        : _configs(configs), _placeholders(placeholders), _avatars(avatars) {}

    void LoadConfigs() override;
    // The maps on which an entity exists; empty when it exists everywhere.
    std::span<const std::string> GetEntityMaps(std::string_view entityId) const;
    // Sets what placeholders are resolved with. Only GetPossibleRewards needs this call: the others do it themselves.
    void CalculatePrefixes(const GameEntity* entity);

    // ---- draws
    RewardEntries CalculateRewards(const IHasWeightedRewards& rewardsComponent, const GameEntity* entity);
    // For each unit it draws how many items that gives, and then each item. The list has one entry for each id, in the
    // order in which they were drawn.
    RewardEntries CalculateRewards(std::span<const RewardUnitConfig* const> possibleRewards, const GameEntity* entity,
                                   bool reverseHousePartsDrop = false, bool calculatePrefixes = true);
    // Draws only one item. The drawn count is its amount.
    std::optional<RewardEntry> CalculateSingularRewards(const RewardUnitConfig& possibleRewards);
    // Draws one reward for each of these rarity values. No reward is drawn twice. The result is grouped by value.
    RewardEntries CalculateSelectionRewards(std::span<const int> rewardValues);
    // Empty for a slot without an id.
    static std::optional<RewardEntry> GetRewardForSelection(const RewardEntries& rewardEntries, int index);

    // ---- previews
    // What a choice collection offers.
    RewardEntries GetAvailableRewards(const IHasWeightedRewards& rewardsComponent, const GameEntity* entity);
    // All ids that a collection can give.
    Ids GetCollectionRewards(const IHasWeightedRewards& rewardsComponent, const GameEntity* entity);
    // For each item of the unit, the ids that it can become now. Call CalculatePrefixes first.
    engine::OrderedMap<std::string, Ids> GetPossibleRewards(const RewardUnitConfig& rewardUnit);

    // ---- rewards that are drawn already; a placeholder that stands for nothing becomes an empty id
    RewardEntries& PreProcessRewards(RewardEntries& rewards);
    std::string PreProcessRewards(std::string_view rewardID);
    // Throws std::invalid_argument unless the id is that of an avatar.
    bool IsUniqueRewardReceived(std::string_view rewardId) const;

private:
    void AddEntityMaps(std::string_view entityId, std::string_view levelTypeName);

    IConfigManager& _configs;
    RewardPlaceholders& _placeholders;
    IAvatarsService& _avatars;

    engine::OrderedMap<std::string, Ids> _entityByMapConfigs;
    engine::OrderedMap<int, std::vector<const SelectionCollectionRewardConfig*>> _selectionRewardsByValue;
};

}  // namespace game
