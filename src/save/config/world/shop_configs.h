/*
 * Describes what the shops sell and on what terms, with separate records for game-currency goods,
 * store products, energy and lottery goods. Both general item types have a derived record for
 * generated offers, so code that handles the plain item can take a generated one too, but must
 * cast to see the added fields.
 */
#pragma once

#include <string>
#include <vector>

#include "save/config/entity_with_id.h"
#include "save/config/map_level_type.h"

// Shops paid in game currency and in store money.
namespace game {

struct ResourcesShopTabConfig : EntityWithId {
    std::string LevelId;
    std::string Name;
    bool AreItemsRefreshable = false;
    // ItemsLevels and ItemsAmounts are separate lists, and no check here keeps them equally long.
    std::vector<int> ItemsLevels;
    std::vector<int> ItemsAmounts;
    std::string Description;
    std::string EntityIdExploredToShow;
    int MinLevel = 0;
    RECORD_FROM(EntityWithId, ResourcesShopTabConfig, LevelId, Name, AreItemsRefreshable, ItemsLevels, ItemsAmounts,
                Description, EntityIdExploredToShow, MinLevel)
};

struct ResourcesShopItemConfig : EntityWithId {
    std::string Tab;
    int Limit = 0;
    // ResourcesShopItemGeneratedConfig inherits this flag without setting it, so a default-built
    // one says false; the flag and the record's type are two separate signs.
    bool IsGenerated = false;
    std::string ResourceID;
    int ResourceAmount = 0;
    std::string PriceCurrency;
    int PriceValue = 0;
    int MinPlayerLevel = 0;
    int ItemLevel = 0;
    std::string Title;
    std::string IconPath;
    std::string OverrideDescription;
    std::string CustomIconPath;
    RECORD_FROM(EntityWithId, ResourcesShopItemConfig, Tab, Limit, IsGenerated, ResourceID, ResourceAmount,
                PriceCurrency, PriceValue, MinPlayerLevel, ItemLevel, Title, IconPath, OverrideDescription,
                CustomIconPath)
};

enum class ResourcesShopItemGeneratedMethod {
    // The zero value, and so the method of a generated item that names none.
    Add = 0,
    CollectionChain = 1,
    HouseChain = 2,
    CharacterPart = 3,
};
ENUM_NAMES(ResourcesShopItemGeneratedMethod, Add, CollectionChain, HouseChain, CharacterPart)

struct ResourcesShopItemGeneratedConfig : ResourcesShopItemConfig {
    ResourcesShopItemGeneratedMethod Method{};
    std::string ExploredEntityId;
    std::string UnexploredEntityId;
    int UnexploredIndexInChain = 0;
    int IndexInChain = 0;
    int Order = 0;
    bool GetPriceFromEntity = false;
    RECORD_FROM(ResourcesShopItemConfig, ResourcesShopItemGeneratedConfig, Method, ExploredEntityId, UnexploredEntityId,
                UnexploredIndexInChain, IndexInChain, Order, GetPriceFromEntity)
};

struct PurchasesShopItemConfig : EntityWithId {
    bool IsGenerated = false;
    std::vector<std::string> ResourceIDs;
    std::vector<int> ResourceValues;
    std::string ProductId;
    std::string Title;
    // Text, unlike the int PriceValue of ResourcesShopItemConfig, so it can't be summed or
    // compared as a number.
    std::string Price;
    bool IsOnSale = false;
    bool IsBestBuy = false;
    bool IsDoubleBonus = false;
    std::vector<std::string> IconPaths;
    std::vector<std::string> CustomIconPaths;
    RECORD_FROM(EntityWithId, PurchasesShopItemConfig, IsGenerated, ResourceIDs, ResourceValues, ProductId, Title,
                Price, IsOnSale, IsBestBuy, IsDoubleBonus, IconPaths, CustomIconPaths)
};

struct PurchasesShopItemGeneratedConfig : PurchasesShopItemConfig {
    int Limit = 0;
    int DisplayTime = 0;
    int CooldownTime = 0;
    // The plain item has no player level limits, so code that holds a PurchasesShopItemConfig must
    // cast before it can apply these.
    int MinPlayerLevel = 0;
    int MaxPlayerLevel = 0;
    std::string ExploredEntityId;
    std::string UnexploredEntityId;
    RECORD_FROM(PurchasesShopItemConfig, PurchasesShopItemGeneratedConfig, Limit, DisplayTime, CooldownTime,
                MinPlayerLevel, MaxPlayerLevel, ExploredEntityId, UnexploredEntityId)
};

enum class EnergyShopSlot {
    None = 0,
    Lottery = 1,
    FractionalSoft = 2,
    Soft = 3,
    Free = 4,
    FreeTutorial = 5,
    Ad = 6,
    NoEnergyListener = 7,
};
ENUM_NAMES(EnergyShopSlot, None, Lottery, FractionalSoft, Soft, Free, FreeTutorial, Ad, NoEnergyListener)

struct EnergyShopConfig : EntityWithId {
    // An enum here, where EntityChainConfig has a text MapID. The default is Main, the zero value.
    MapLevelType MapID{};
    std::vector<EnergyShopSlot> ShopSlots;
    int FreeEnergyAmount = 0;
    int FreeEnergyCooldown = 0;
    int AdCooldown = 0;
    int EnergyForAd = 0;
    int AdUseCount = 0;
    int SoftBundlePrice = 0;
    int SoftBundleAmount = 0;
    int SoftBundleBonus = 0;
    int PricePerEnergy = 0;
    int BonusBorder = 0;
    // An int, so a factor such as 1.5 can't be stored as it is; the same holds for
    // BundlePriceMultipliers.
    int BonusMultiplier = 0;
    std::vector<int> BundleBuyCounts;
    // A single number despite the plural name, while the counts and multipliers beside it are
    // lists.
    int BundleBuyDurations = 0;
    std::vector<int> BundlePriceMultipliers;
    int BundlePriceTimeout = 0;
    // Not hours, despite the names: 10:00 is 36000 and 18:30 is 66600. Convert the clock to
    // seconds before comparing.
    std::vector<int> LotteryStartHours;  // this and the next: seconds after local midnight
    std::vector<int> LotteryFinishHours;
    int LotteryMinLevel = 0;
    RECORD_FROM(EntityWithId, EnergyShopConfig, MapID, ShopSlots, FreeEnergyAmount, FreeEnergyCooldown, AdCooldown,
                EnergyForAd, AdUseCount, SoftBundlePrice, SoftBundleAmount, SoftBundleBonus, PricePerEnergy,
                BonusBorder, BonusMultiplier, BundleBuyCounts, BundleBuyDurations, BundlePriceMultipliers,
                BundlePriceTimeout, LotteryStartHours, LotteryFinishHours, LotteryMinLevel)
};

// Read as ordinary draw weights, 1 and 3 give chances of 25% and 75%, so they needn't add up to
// 100. No check here keeps the prizes and weights equally long.
struct EnergyLotteryConfig : EntityWithId {
    std::vector<int> EnergyPrizes;
    std::vector<int> PrizeWeights;
    int MinPlayerLevel = 0;
    int MaxPlayerLevel = 0;
    RECORD_FROM(EntityWithId, EnergyLotteryConfig, EnergyPrizes, PrizeWeights, MinPlayerLevel, MaxPlayerLevel)
};

// Being final, it has no derived records, so a cast to this type matches these records alone,
// unlike a cast to the plain shop items.
struct LotteryShopConfig final : EntityWithId {
    std::string RewardItem;
    int RewardAmount = 0;
    std::string PurchaseCurrency;
    int RewardPrice = 0;
    std::string IconPath;
    RECORD_FROM(EntityWithId, LotteryShopConfig, RewardItem, RewardAmount, PurchaseCurrency, RewardPrice, IconPath)
};

}  // namespace game
