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

// Reward configs name things like "HousePart_3" or "AnimalRare_2_4", which only the player's progress makes concrete.
// Any other id passes unchanged. A placeholder with wrong numbers throws.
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

    // Sets what the two below resolve against.
    void CalculatePrefixes(const GameEntity* entity);
    const PrefixContext& Context() const { return _context; }

    // The one id that is paid, drawn where there is a choice; empty for nothing. A static source drops in reverse:
    // always parts of the house being built, and of its own house only once that is finished.
    std::string ConvertReward(std::string_view baseID, bool reverseHouseDrop) const;
    // Every id that it can become, for previews. Animals are a random few, as the id says, unless that is ignored.
    Ids GetPossibleRewards(std::string_view baseID, bool ignoreZooBehaviour);

private:
    // None for an id of another kind. These read the same in a draw and in a preview.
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
