#pragma once

#include <optional>
#include <string>
#include <string_view>
#include <vector>

#include "economy/rewards/prefix_context.h"

namespace game {

class GameEntity;
class PlaceholderId;
class IConfigManager;
class IHouseService;
class ILiveOpsIslandsService;
class IMainLiveOpsService;
class IManufacturingHelperService;
class IProductService;
class IQuestService;
class PrefixCalculator;
class QuestsDataProvider;

// Reward configs may contain placeholders such as "HousePart_3" or "AnimalRare_2_4". Which item they stand for depends
// on the player's progress. All other ids stay as they are. A placeholder with invalid numbers throws.
class RewardPlaceholders {
public:
    using Ids = std::vector<std::string>;

    RewardPlaceholders(PrefixCalculator& calculator, IConfigManager& configs, IHouseService& houses,
                       IProductService& products, IManufacturingHelperService& manufacturing, IQuestService& quests,
                       QuestsDataProvider& questsData, IMainLiveOpsService& mainLiveOps,
                       ILiveOpsIslandsService& islands)
        : _calculator(calculator),
          _configs(configs),
          _houses(houses),
          _products(products),
          _manufacturing(manufacturing),
          _quests(quests),
          _questsData(questsData),
          _mainLiveOps(mainLiveOps),
          _islands(islands) {}

    // Sets the values that the next two functions use.
    void CalculatePrefixes(const GameEntity* entity);
    const PrefixContext& Context() const { return _context; }

    // The id that the player gets. Where there is a choice, it is drawn; empty for nothing. With reverseHouseDrop, a
    // static source gives parts of the house that is being built, and parts of its own house only when that is
    // finished.
    std::string ConvertReward(std::string_view baseID, bool reverseHouseDrop) const;
    // All ids that it can become, for previews. For animals it is a random selection, whose size the id tells, unless
    // ignoreZooBehaviour is set.
    Ids GetPossibleRewards(std::string_view baseID, bool ignoreZooBehaviour);

private:
    // Empty for any other id. These placeholders mean the same in draws and previews.
    std::optional<std::string> TryResolveWhole(std::string_view id) const;
    std::optional<std::string> TryResolveSingle(const PlaceholderId& id) const;

    std::string ConvertHousePart(const PlaceholderId& id, bool reverseHouseDrop) const;
    std::string ConvertOwnHousePart(const PlaceholderId& id, bool reverseHouseDrop) const;
    std::string HealingItem(const std::string& prefix, const PlaceholderId& id, std::string_view fallbackKey) const;
    Ids GoodsOfBuiltHouses(const PlaceholderId& id, bool logMissingGoods) const;
    Ids PossibleAnimals(const PlaceholderId& id, const PrefixContext::Animals& animals, bool listAll);

    PrefixCalculator& _calculator;
    IConfigManager& _configs;
    IHouseService& _houses;
    IProductService& _products;
    IManufacturingHelperService& _manufacturing;
    IQuestService& _quests;
    QuestsDataProvider& _questsData;
    IMainLiveOpsService& _mainLiveOps;
    ILiveOpsIslandsService& _islands;

    PrefixContext _context;
};

}  // namespace game
