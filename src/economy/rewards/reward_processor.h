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

// Turns reward configs into lists of concrete rewards. The entity that pays decides what placeholders become, and may
// be absent. A config that can't be drawn from throws.
class RewardProcessor final : public IConfigRequester {
public:
    using Ids = std::vector<std::string>;

    RewardProcessor(IConfigManager& configs, RewardPlaceholders& placeholders, IAvatarsService& avatars)
        : _configs(configs), _placeholders(placeholders), _avatars(avatars) {}

    void LoadConfigs() override;
    // The map levels on which an entity exists; empty when it isn't tied to any.
    std::span<const std::string> GetEntityMaps(std::string_view entityId) const;
    // Sets what placeholders are resolved against. All but GetPossibleRewards do so themselves.
    void CalculatePrefixes(const GameEntity* entity);

    // ---- draws
    RewardEntries CalculateRewards(const IHasWeightedRewards& rewardsComponent, const GameEntity* entity);
    // Each unit draws how many items it gives, then each item. One line for an id, in the order of first draws.
    RewardEntries CalculateRewards(std::span<const RewardUnitConfig* const> possibleRewards, const GameEntity* entity,
                                   bool reverseHousePartsDrop = false, bool calculatePrefixes = true);
    // One item; here the drawn count is its amount.
    std::optional<RewardEntry> CalculateSingularRewards(const RewardUnitConfig& possibleRewards);
    // One reward for each rarity value, none twice, grouped by value.
    RewardEntries CalculateSelectionRewards(std::span<const int> rewardValues);
    // None for a slot without an id.
    static std::optional<RewardEntry> GetRewardForSelection(const RewardEntries& rewardEntries, int index);

    // ---- previews
    // What a choice collection offers.
    RewardEntries GetAvailableRewards(const IHasWeightedRewards& rewardsComponent, const GameEntity* entity);
    // Every id that a collection can give.
    Ids GetCollectionRewards(const IHasWeightedRewards& rewardsComponent, const GameEntity* entity);
    // By item of the unit, the existing things that it can become. Call CalculatePrefixes first.
    engine::OrderedMap<std::string, Ids> GetPossibleRewards(const RewardUnitConfig& rewardUnit);

    // ---- ready rewards; a placeholder that stands for nothing becomes the empty id
    RewardEntries& PreProcessRewards(RewardEntries& rewards);
    std::string PreProcessRewards(std::string_view rewardID);
    // Throws std::invalid_argument for anything but an avatar.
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
