#include "economy/rewards/reward_processor.h"

#include <algorithm>
#include <stdexcept>

#include "economy/rewards/reward_lists.h"
#include "economy/rewards/reward_placeholders.h"
#include "engine/strings/format.h"
#include "features/buildings/i_avatars_service.h"
#include "framework/utils/random_choice.h"
#include "save/config/i_config_manager.h"
#include "save/config/world/chain_configs.h"
#include "save/config/world/map_configs.h"
#include "save/config/world/reward_configs.h"
#include "simulation/components/collection_components.h"
#include "simulation/entities/game_entity.h"

using namespace engine;

namespace game {
namespace {

// Returns 0 or an empty id when the sum of the weights is 0.
template <class T>
T DrawFrom(const std::vector<T>& values, const std::vector<int>& weights, const RewardUnitConfig& unit) {
    if (weights.size() < values.size()) throw std::out_of_range(Format("The reward unit {0} lacks weights.", unit.Id));
    const T* drawn = PickByWeight(values, [&](int position, const T&) { return weights[position]; });
    return drawn ? *drawn : T();
}

int DrawCount(const RewardUnitConfig& unit) { return DrawFrom(unit.TotalCounts, unit.TotalWeights, unit); }

std::string DrawItem(const RewardUnitConfig& unit) { return DrawFrom(unit.Items, unit.ItemWeights, unit); }

void AddOnce(std::vector<std::string>& ids, const std::string& id) {
    if (std::ranges::count(ids, id) == 0) ids.push_back(id);
}

}  // namespace

void RewardProcessor::LoadConfigs() {
    for (const EntityByMapConfig* config : _configs.Get<EntityByMapConfig>()) {
        for (const std::string& levelType : config->MapIDs) AddEntityMaps(config->EntityID, levelType);
    }
    for (const EntityChainConfig* chain : _configs.Get<EntityChainConfig>()) {
        for (const std::string& entityId : chain->Entities) AddEntityMaps(entityId, chain->MapID);
    }
    for (const auto* reward : _configs.Get<SelectionCollectionRewardConfig>()) {
        _selectionRewardsByValue[reward->RarityValue].push_back(reward);
    }
}

void RewardProcessor::AddEntityMaps(std::string_view entityId, std::string_view levelTypeName) {
    std::optional<MapLevelType> type = ParseEnum<MapLevelType>(levelTypeName);
    for (const MapLevelConfig* level : _configs.Get<MapLevelConfig>()) {
        if (level->LevelType == type) AddOnce(_entityByMapConfigs[entityId], level->LevelId);
    }
}

std::span<const std::string> RewardProcessor::GetEntityMaps(std::string_view entityId) const {
    if (const Ids* maps = _entityByMapConfigs.Find(entityId)) return *maps;
    return {};
}

void RewardProcessor::CalculatePrefixes(const GameEntity* entity) { _placeholders.CalculatePrefixes(entity); }

RewardEntries RewardProcessor::CalculateRewards(const IHasWeightedRewards& rewardsComponent, const GameEntity* entity) {
    CalculatePrefixes(entity);
    const auto* extra = entity ? entity->Find<ExtraCollectionByLevelComponent>() : nullptr;
    bool useExtra = extra == &rewardsComponent && _placeholders.Context().IsSubsequentHouse;
    bool isStatic = entity && entity->Type == EntityType::StaticResourceSource;
    return CalculateRewards(useExtra ? extra->ExtraPossibleRewards : rewardsComponent.PossibleRewards, entity, isStatic,
                            false);
}

RewardEntries RewardProcessor::CalculateRewards(std::span<const RewardUnitConfig* const> possibleRewards,
                                                const GameEntity* entity, bool reverseHousePartsDrop,
                                                bool calculatePrefixes) {
    if (calculatePrefixes) CalculatePrefixes(entity);
    RewardEntries rewards;
    for (const RewardUnitConfig* unit : possibleRewards) {
        for (int left = DrawCount(*unit); left > 0; --left) {
            std::string id = _placeholders.ConvertReward(DrawItem(*unit), reverseHousePartsDrop);
            if (!id.empty()) SumInto(rewards, {std::move(id), 1});
        }
    }
    return rewards;
}

std::optional<RewardEntry> RewardProcessor::CalculateSingularRewards(const RewardUnitConfig& possibleRewards) {
    std::string id = PreProcessRewards(DrawItem(possibleRewards));
    if (id.empty()) return std::nullopt;
    return RewardEntry(std::move(id), DrawCount(possibleRewards));
}

RewardEntries RewardProcessor::CalculateSelectionRewards(std::span<const int> rewardValues) {
    CalculatePrefixes(nullptr);
    OrderedMap<int, size_t> slotsByValue;
    for (int value : rewardValues) ++slotsByValue[value];

    RewardEntries rewards;
    for (const auto& [value, slots] : slotsByValue) {
        const auto* known = _selectionRewardsByValue.Find(value);
        if (!known || known->size() < slots) {
            throw std::out_of_range(Format("{0} selection rewards of the rarity value {1} are needed.", slots, value));
        }
        auto pool = Shuffled(*known);
        for (const SelectionCollectionRewardConfig* config : std::span(pool).first(slots)) {
            const auto* unit = _configs.Get<RewardUnitConfig>(config->RewardsConfig);
            if (!unit || unit->Items.empty()) {
                throw std::out_of_range(Format("The selection reward {0} names no unit with an item.", config->Id));
            }
            std::string id = _placeholders.ConvertReward(unit->Items.front(), false);
            rewards.emplace_back(std::move(id), DrawCount(*unit));
        }
    }
    return rewards;
}

std::optional<RewardEntry> RewardProcessor::GetRewardForSelection(const RewardEntries& rewardEntries, int index) {
    const RewardEntry& slot = rewardEntries.at(index);
    if (slot.ResourceID.empty()) return std::nullopt;
    return slot;
}

RewardEntries RewardProcessor::GetAvailableRewards(const IHasWeightedRewards& rewardsComponent,
                                                   const GameEntity* entity) {
    CalculatePrefixes(entity);
    RewardEntries offer;
    for (const RewardUnitConfig* unit : rewardsComponent.PossibleRewards) {
        if (unit->Items.empty()) continue;
        int amount = unit->TotalCounts.empty() ? 0 : unit->TotalCounts.front();
        for (const std::string& id : _placeholders.GetPossibleRewards(unit->Items.front(), false)) {
            if (!FindReward(offer, id)) offer.emplace_back(id, amount);
        }
    }
    return offer;
}

RewardProcessor::Ids RewardProcessor::GetCollectionRewards(const IHasWeightedRewards& rewardsComponent,
                                                           const GameEntity* entity) {
    CalculatePrefixes(entity);
    Ids contents;
    for (const RewardUnitConfig* unit : rewardsComponent.PossibleRewards) {
        for (const std::string& item : unit->Items) {
            for (const std::string& id : _placeholders.GetPossibleRewards(item, true)) AddOnce(contents, id);
        }
    }
    return contents;
}

OrderedMap<std::string, RewardProcessor::Ids> RewardProcessor::GetPossibleRewards(const RewardUnitConfig& rewardUnit) {
    OrderedMap<std::string, Ids> byItem;
    for (const std::string& item : rewardUnit.Items) {
        Ids existing;
        for (const std::string& id : _placeholders.GetPossibleRewards(item, true)) {
            if (_configs.Get(id)) AddOnce(existing, id);
        }
        if (!existing.empty()) byItem[item] = std::move(existing);
    }
    return byItem;
}

RewardEntries& RewardProcessor::PreProcessRewards(RewardEntries& rewards) {
    CalculatePrefixes(nullptr);
    for (RewardEntry& reward : rewards) reward.ResourceID = _placeholders.ConvertReward(reward.ResourceID, false);
    return rewards;
}

std::string RewardProcessor::PreProcessRewards(std::string_view rewardID) {
    CalculatePrefixes(nullptr);
    return _placeholders.ConvertReward(rewardID, false);
}

bool RewardProcessor::IsUniqueRewardReceived(std::string_view rewardId) const {
    if (!_avatars.IsAvatar(rewardId)) throw std::invalid_argument(Format("Reward {0} is not unique!", rewardId));
    return _avatars.IsAvatarAvailable(rewardId);
}

}  // namespace game
