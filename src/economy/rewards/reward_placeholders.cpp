#include "economy/rewards/reward_placeholders.h"

#include <algorithm>
#include <stdexcept>

#include "board/chains/entity_chain.h"
#include "economy/rewards/placeholder_id.h"
#include "economy/rewards/prefix_calculator.h"
#include "engine/log/log.h"
#include "engine/strings/format.h"
#include "features/buildings/i_house_service.h"
#include "features/buildings/i_product_service.h"
#include "features/production/i_manufacturing_helper_service.h"
#include "features/progression/i_quest_service.h"
#include "framework/utils/random_choice.h"
#include "liveops/events/i_main_live_ops_service.h"
#include "liveops/islands/i_live_ops_islands_service.h"
#include "save/config/entities/building_configs.h"
#include "save/config/i_config_manager.h"
#include "save/config/meta_config.h"
#include "save/config/world/chain_configs.h"
#include "save/constants.h"
#include "save/sections/quests_data.h"

using namespace engine;

namespace game {
namespace {

using Ids = RewardPlaceholders::Ids;
using Ingredients = PrefixContext::Ingredients;
using Animals = PrefixContext::Animals;

// ---- placeholders that exist for several kinds

struct IngredientKind {
    std::string_view Product;    // stands for one of the products
    std::string_view Part;       // stands for an item in any of their chains
    std::string_view ChainPart;  // stands for an item in one of a few chains
    Ingredients PrefixContext::* Of;
};

constexpr IngredientKind kIngredientKinds[] = {
    {Constants::kIngredientRewardKeyword, Constants::kIngredientPartRewardKeyword,
     Constants::kIngredientSourcePartRewardKeyword, &PrefixContext::AllIngredients},
    {Constants::kIngredientProductRewardKeyword, Constants::kIngredientProductPartRewardKeyword,
     Constants::kIngredientSourceProductPartRewardKeyword, &PrefixContext::Products},
    {Constants::kIngredientGoodsRewardKeyword, Constants::kIngredientGoodsPartRewardKeyword,
     Constants::kIngredientSourceGoodsPartRewardKeyword, &PrefixContext::Goods},
};

const Animals* AnimalsNamed(const PrefixContext& context, std::string_view base) {
    if (base == Constants::kZooCommonAnimalKeyword) return &context.CommonAnimals;
    if (base == Constants::kZooRareAnimalKeyword) return &context.RareAnimals;
    if (base == Constants::kZooEpicRareKeyword) return &context.EpicAnimals;
    return nullptr;
}

struct EventItem {
    std::string_view Base;
    std::string_view Pattern;  // contains the event's prefix and the index
};

constexpr EventItem kEventItems[] = {
    {Constants::kMainLiveOpsChestKeyword, "{0}_chest_{1}"},
    {Constants::kMainLiveOpsEntityKeyword, "{0}_object_{1}"},
    {Constants::kMainLiveOpsChestSourceKeyword, "{0}_chest_source"},
    {Constants::kMainLiveOpsFinalChestKeyword, "{0}_final_chest"},
    {Constants::kMainLiveOpsFactoryKeyword, "{0}_factory"},
    {Constants::kMainLiveOpsGeneratorKeyword, "{0}_generator"},
};

// ---- ways to resolve

std::string NothingBecause(std::string_view pattern, std::string_view id) {
    LogError(Format(pattern, id));
    return {};
}

// Returns an empty id when the prefix is empty, and logs "complaint" if there is one.
std::string ItemOf(const std::string& prefix, const PlaceholderId& id, std::string_view complaint = {}) {
    if (!prefix.empty()) return id.Behind(prefix);
    return complaint.empty() ? "" : NothingBecause(complaint, id.Whole);
}

Ids ItemsOf(const Ids& prefixes, const PlaceholderId& id) {
    Ids items;
    for (const std::string& prefix : prefixes) items.push_back(id.Behind(prefix));
    return items;
}

std::string AnyOf(const Ids& ids) { return ids.empty() ? "" : *PickAny(ids); }

// A random selection of the ids; all of them when the count is 0.
Ids SomeOf(Ids ids, int count) {
    if (count == 0) return ids;
    Random::Shared().Shuffle(ids);
    ids.resize(std::clamp<ptrdiff_t>(count, 0, std::ssize(ids)));
    return ids;
}

Ids ListOf(std::string id) { return id.empty() ? Ids() : Ids{std::move(id)}; }

// For ids of the form "base_level_count": from how many members of a list is drawn. 0 stands for all.
int CountInDraw(const PlaceholderId& id, size_t listSize) {
    int count = id.SecondNumber();
    return count == 0 ? static_cast<int>(listSize) : count;
}

std::string DrawChainPart(const PlaceholderId& id, const Ingredients& kind) {
    const Ids& prefixes = kind.PartPrefixes;
    if (prefixes.empty()) {
        return NothingBecause("Can't add product part reward ({0}) - no ingredients for this Player Level", id.Whole);
    }
    size_t index = kind.SourceIndices.DrawAmongFirst(CountInDraw(id, prefixes.size()));
    return Format("{0}_{1}", prefixes[std::min(index, prefixes.size() - 1)], id.FirstNumber());
}

// Empty for an id that names no ingredient.
std::optional<std::string> TryDrawIngredient(const PlaceholderId& id, const PrefixContext& context) {
    for (const IngredientKind& kind : kIngredientKinds) {
        const Ingredients& known = context.*kind.Of;
        if (id.Whole == kind.Product) {
            if (!known.Ids.empty()) return AnyOf(known.Ids);
            return NothingBecause("Can't add ingredient reward ({0}) - no ingredients for this Player Level", id.Whole);
        }
        if (id.Base == kind.Part) {
            if (!known.PartPrefixes.empty()) return id.Behind(AnyOf(known.PartPrefixes));
            return NothingBecause("Can't add ingredient part reward ({0} - no ingredient for this Player Level",
                                  id.Whole);
        }
        if (id.Base == kind.ChainPart) return DrawChainPart(id, known);
    }
    return std::nullopt;
}

const std::string& AnimalOf(const EntityChain& chain, const PlaceholderId& id) {
    const Ids& animals = chain.Config->Entities;
    int level = id.FirstNumber();
    if (level >= 1 && level <= std::ssize(animals)) return animals[level - 1];
    throw std::out_of_range(Format("The chain {0} has no animal for the reward \"{1}\".", chain.Config->Id, id.Whole));
}

std::string DrawAnimal(const PlaceholderId& id, const Animals& animals) {
    if (animals.Chains.empty()) return {};
    const size_t size = animals.Chains.size();
    int count = CountInDraw(id, size);
    size_t drawn = animals.Indices.DrawAmongFirst(count);
    if (drawn >= size) LogError(Format("Requested {0} chains, but only {1} exist", count, size));
    return AnimalOf(*animals.Chains[std::min(drawn, size - 1)], id);
}

}  // namespace

void RewardPlaceholders::CalculatePrefixes(const GameEntity* entity) { _calculator.Update(_context, entity); }

std::string RewardPlaceholders::ConvertReward(std::string_view baseID, bool reverseHouseDrop) const {
    if (baseID == Constants::kMainLiveOpsCurrencyID) return _mainLiveOps.GetMainLiveOpsCurrencyID();
    if (auto whole = TryResolveWhole(baseID)) return *whole;

    const auto id = PlaceholderId::ForDraw(baseID);
    if (auto single = TryResolveSingle(id)) return *single;
    if (const Animals* animals = AnimalsNamed(_context, id.Base)) return DrawAnimal(id, *animals);
    if (auto ingredient = TryDrawIngredient(id, _context)) return *std::move(ingredient);

    std::string_view base = id.Base;
    if (base == Constants::kHouseCurrentRewardKeyword) return ConvertHousePart(id, reverseHouseDrop);
    if (base == Constants::kHouseSelfRewardKeyword) return ConvertOwnHousePart(id, reverseHouseDrop);
    if (base == Constants::kHouseExistingRewardKeyword) {
        return ItemOf(AnyOf(_context.ExistingHousePrefixes), id, "No existing houses for {0}");
    }
    if (base == Constants::kGeneratorSelfPartRewardKeyword) {
        return ItemOf(_context.Self.GeneratorPrefix, id, "Can't add self generator reward from {0}");
    }
    if (base == Constants::kCurrentHouseCollection) {
        return ItemOf(_context.CurrentHouseCollectionPrefix, id, "Can't add current house collection reward from {0}");
    }
    if (base == Constants::kPreviousHouseCollection) {
        return ItemOf(_context.PreviousHouseCollectionPrefix, id,
                      "Can't add previous house collection reward from {0}");
    }
    if (base == Constants::kCollectionSelfRewardKeyword) {
        return ItemOf(_context.Self.CollectionPrefix, id, "Can't add self collection reward from {0}");
    }
    if (base == Constants::kGoodsAtIndexKeyword) return AnyOf(GoodsOfBuiltHouses(id, true));
    if (base == Constants::kGoodsAnyKeyword) return AnyOf(_manufacturing.GetAvailableGoods());
    if (base == Constants::kLiveOpsIslandsSecondaryObjectKeyword) {
        return ItemOf(AnyOf(_islands.GetSecondaryChainPrefixes()), id);
    }
    return std::string(baseID);
}

Ids RewardPlaceholders::GetPossibleRewards(std::string_view baseID, bool ignoreZooBehaviour) {
    if (auto whole = TryResolveWhole(baseID)) return ListOf(*whole);

    const auto id = PlaceholderId::ForPreview(baseID);
    if (auto single = TryResolveSingle(id)) return ListOf(*single);
    if (const Animals* animals = AnimalsNamed(_context, id.Base))
        return PossibleAnimals(id, *animals, ignoreZooBehaviour);
    for (const IngredientKind& kind : kIngredientKinds) {
        if (baseID == kind.Product) return (_context.*kind.Of).Ids;
        if (id.Base == kind.Part) return ItemsOf((_context.*kind.Of).PartPrefixes, id);
    }

    std::string_view base = id.Base;
    if (base == Constants::kHouseCurrentRewardKeyword && !_context.HousePrefix.empty()) {
        return {id.Behind(_context.HousePrefix)};
    }
    if (base == Constants::kHouseSelfRewardKeyword && !_context.Self.HousePrefix.empty()) {
        return {id.Behind(_context.Self.HousePrefix)};
    }
    if (base == Constants::kHouseExistingRewardKeyword) return ItemsOf(_context.ExistingHousePrefixes, id);
    if (base == Constants::kGeneratorSelfPartRewardKeyword) return ListOf(ItemOf(_context.Self.GeneratorPrefix, id));
    if (base == Constants::kGoodsAtIndexKeyword) return GoodsOfBuiltHouses(id, false);
    if (base == Constants::kGoodsAnyKeyword) return SomeOf(_manufacturing.GetAvailableGoods(), id.FirstNumber());
    if (base == Constants::kToolsAnyKeyword) return SomeOf(_products.GetAllTools(), id.FirstNumber());
    if (base == Constants::kLiveOpsIslandsSecondaryObjectKeyword)
        return ItemsOf(_islands.GetSecondaryChainPrefixes(), id);
    return ListOf(std::string(baseID));
}

std::optional<std::string> RewardPlaceholders::TryResolveWhole(std::string_view id) const {
    if (id == Constants::kIngredientSelfRewardKeyword) {
        if (_context.Self.Product.empty()) LogError("Can't add self product reward");
        return _context.Self.Product;
    }
    if (id == Constants::kQuestDailyRewardKeyword) {
        std::span<const std::string> rewards = _quests.DailyQuestRewardIDs();
        int day = _questsData.Data->DailyData.CurrentDay;
        if (day >= 0 && day < std::ssize(rewards)) return rewards[day];
        throw std::out_of_range(Format("The daily quests have no reward for day {0}.", day));
    }
    return std::nullopt;
}

std::optional<std::string> RewardPlaceholders::TryResolveSingle(const PlaceholderId& id) const {
    if (id.Base == Constants::kCharacterPartRewardKeyword) return ItemOf(_context.CharacterPrefix, id);
    if (id.Base == Constants::kIngredientSelfPartRewardKeyword) {
        return ItemOf(_context.Self.ProductPartPrefix, id, "Can't add self product part reward from {0}");
    }
    if (id.Base == Constants::kHealingItemEntityKeyword) {
        return HealingItem(_context.HealingItemPrefix, id, Constants::kHealingItemFallback);
    }
    if (id.Base == Constants::kHealingItemCollectionKeyword) {
        return HealingItem(_context.HealingItemCollectionPrefix, id, Constants::kHealingItemCollectionFallback);
    }
    for (const EventItem& item : kEventItems) {
        if (id.Base == item.Base) return Format(item.Pattern, _context.MainLiveOpsPrefix, id.Index);
    }
    return std::nullopt;
}

std::string RewardPlaceholders::ConvertHousePart(const PlaceholderId& id, bool reverseHouseDrop) const {
    const std::string& current = _context.HousePrefix;
    if (reverseHouseDrop) return current.empty() ? std::string(id.Whole) : id.Behind(current);
    return current == _context.Self.HousePrefix ? "" : ItemOf(current, id);
}

std::string RewardPlaceholders::ConvertOwnHousePart(const PlaceholderId& id, bool reverseHouseDrop) const {
    const std::string& own = _context.Self.HousePrefix;
    if (reverseHouseDrop) return own == _context.HousePrefix ? "" : ItemOf(own, id);
    return ItemOf(own, id, "Can't add self house reward from {0}");
}

std::string RewardPlaceholders::HealingItem(const std::string& prefix, const PlaceholderId& id,
                                            std::string_view fallbackKey) const {
    if (!prefix.empty()) return id.Behind(prefix);
    const auto* fallback = _configs.Get<MetaConfig>(fallbackKey);
    return fallback ? fallback->Value : "";
}

Ids RewardPlaceholders::GoodsOfBuiltHouses(const PlaceholderId& id, bool logMissingGoods) const {
    int position = id.FirstNumber() - 1;
    if (position < 0) throw std::out_of_range(Format("The goods of the reward \"{0}\" count from 1.", id.Whole));
    Ids available;
    for (const std::string& houseId : _houses.GetBuiltHouses()) {
        const HouseConfig* house = _houses.GetHouseConfig(houseId);
        if (!house) {
            LogError(Format("Not found house with id {0}", houseId));
        } else if (position < std::ssize(house->Goods)) {
            if (_manufacturing.IsGoodsAvailable(house->Goods[position])) available.push_back(house->Goods[position]);
        } else if (logMissingGoods) {
            LogError(Format("House {0} only has {1} goods. Requested {2}", houseId, house->Goods.size(), position));
        }
    }
    return available;
}

Ids RewardPlaceholders::PossibleAnimals(const PlaceholderId& id, const Animals& animals, bool listAll) {
    Ids possible;
    int count = id.SecondNumber();
    if (listAll || count == 0) {
        for (const EntityChain* chain : animals.Chains) possible.push_back(AnimalOf(*chain, id));
        return possible;
    }
    _context.ShuffleAnimals();
    for (int place = 0; place < count && place < std::ssize(animals.Chains); ++place) {
        possible.push_back(AnimalOf(*animals.Chains[animals.Indices.At(place)], id));
    }
    return possible;
}

}  // namespace game
