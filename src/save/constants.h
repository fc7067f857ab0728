/*
 * Gathers compile-time values under one scope: two dates, text ids grouped by use, a few numbers,
 * and nested groups for display priorities and triggers. Nothing here runs or keeps state. The
 * texts are static constexpr char arrays, which C++17 makes implicitly inline, so including this
 * header in many sources needs no separate definition. Comparing two such arrays with == compares
 * addresses, so one side has to be a string or string_view.
 */
#pragma once

#include "engine/time/date_time.h"

namespace game {

// Ids and keys that several subsystems share. Saves and configs hold them: their spelling is part of the format.
struct Constants {
    // Counted in units of 100 nanoseconds from 1 January of year 1: 738,155 days times
    // 864,000,000,000 units a day gives this number.
    static constexpr engine::DateTime kTimeOrigin{637'765'920'000'000'000};  // 1 January 2022, no time zone
    // No other DateTime is later, so a deadline set to this isn't passed by comparing it with the
    // current time. Adding a span to it leaves the range of the type.
    static constexpr engine::DateTime kEndless = engine::DateTime::Greatest();

    // Map levels
    static constexpr char kMainMap[] = "MainLevel";
    static constexpr char kZooMap[] = "ZooLevel";
    // The one map id without the ending "Level", so map ids can't be recognised or built by that
    // ending.
    static constexpr char kLiveOpsIslandMap[] = "LiveOpsIsland";
    static constexpr char kStableMap[] = "StableLevel";
    static constexpr char kArchivesMap[] = "ArchivesLevel";

    // Currencies and resources
    static constexpr char kSoftCurrencyId[] = "Soft";
    static constexpr char kHardCurrencyId[] = "Hard";
    static constexpr char kEnergyId[] = "MainEnergy";
    // A separate id from MainEnergy. Code that tests for one of them by equality leaves the other
    // alone, so logic meant for both has to name both.
    static constexpr char kLiveOpsIslandEnergyId[] = "LiveOpsIslandEnergy";
    static constexpr char kWandsId[] = "Wands";
    static constexpr char kPlayerExperienceId[] = "Experience";
    static constexpr char kWeeklyCurrencyId[] = "WeeklyCurrency";
    static constexpr char kZooCurrency[] = "ZooCurrency";
    static constexpr char kZooFoodID[] = "ZooFood";
    static constexpr char kWorkersID[] = "Workers";
    // Here the suffix "Id" is part of the text itself, unlike kSoftCurrencyId, whose text is just
    // "Soft".
    static constexpr char kBattlePassPointId[] = "BattlePassPointId";
    static constexpr char kMainLiveOpsCurrencyID[] = "MainLiveOpsCurrency";
    // Written with an underscore, unlike the other currency texts in this group.
    static constexpr char kLotteryTickets[] = "Lottery_Tickets";
    static constexpr char kPelkoShowCurrency[] = "PelkoShowCurrency";
    static constexpr char kDovoredoVaruCurrency[] = "DovoredoVaruCurrency";
    static constexpr char kDovoredoVaruFreeSpins[] = "DovoredoVaruFreeSpins";
    static constexpr char kDovoredoVaruLogs[] = "DovoredoVaruLogs";
    static constexpr char kUniversalKeys[] = "UniversalKeys";
    static constexpr char kHealingItemsCurrency[] = "HealingItemsCurrency";
    static constexpr char kAdId[] = "Ad";

    // Tools, airships and battle passes
    static constexpr char kToolAxe[] = "tool_axe";
    static constexpr char kToolHammer[] = "tool_hammer";
    static constexpr char kToolPliers[] = "tool_pliers";
    static constexpr char kToolRake[] = "tool_rake";
    static constexpr char kToolSaw[] = "tool_saw";
    static constexpr char kToolShovel[] = "tool_shovel";
    // The airship texts say "transport" and not "airship", so a search through data has to use the
    // text and not the constant's name.
    static constexpr char kMainAirShipId[] = "first_transport";
    static constexpr char kZooAirShipId[] = "zoo_transport";
    static constexpr char kLotteryBattlePass[] = "Lottery-BattlePass";
    // The text starts with DovoredoVaru, like the three ids in the currency group, although the
    // constant's name doesn't show that link.
    static constexpr char kBrindleBattlePass[] = "DovoredoVaru-BattlePass";

    // Ids of MetaConfig records
    static constexpr char kCharacterCooldownKey[] = "CharacterCooldown";
    static constexpr char kAutoCollectables[] = "AutoCollectables";
    static constexpr char kAutoCollections[] = "AutoCollections";
    // The constant says Restoration and the text says Restore. Several keys below differ in the
    // same way, so look up a record by the text and don't derive it from the constant.
    static constexpr char kEnergyRestorationTime[] = "EnergyRestoreTime";
    static constexpr char kInstantCompletePricePerSecondKey[] = "InstantCompletePricePerSecond";
    static constexpr char kSuperWorkerSpeedKey[] = "SuperWorkerSpeed";
    static constexpr char kExtraWorkerDurationKey[] = "ExtraWorkerDuration";
    static constexpr char kExtraWorkerProductIdKey[] = "ExtraWorkerProductId";
    static constexpr char kHouseCompletedGoodsAmountKey[] = "HouseCompletedGoodsAmount";
    static constexpr char kCharacterOrdersAmountControlKey[] = "CharacterOrdersAmountControl";
    static constexpr char kCharacterOrdersWeightControlKey[] = "CharacterOrdersWeightControl";
    static constexpr char kHarborRepeatCargoWeightControlKey[] = "HarborRepeatCargoWeightControl";
    static constexpr char kHarborNotEnoughCargoWeightControlKey[] = "HarborNotEnoughCargoWeightControl";
    static constexpr char kBonusEnergyMinLevel[] = "BonusEnergyMinLevel";
    static constexpr char kBonusEnergyStartHours[] = "BonusEnergyStartHours";
    static constexpr char kBonusEnergyFinishHours[] = "BonusEnergyFinishHours";
    static constexpr char kEnergyForAd[] = "EnergyForAd";
    static constexpr char kEnergyAdCooldown[] = "EnergyAdCooldown";
    static constexpr char kEnergyAdUseCount[] = "EnergyAdUseCount";
    static constexpr char kPricePerEnergy[] = "PricePerEnergy";
    static constexpr char kSoftEnergyBundlePrice[] = "SoftEnergyBundlePrice";
    static constexpr char kSoftEnergyBundleAmount[] = "SoftEnergyBundleAmount";
    static constexpr char kSoftEnergyBundleBonus[] = "SoftEnergyBundleBonus";
    static constexpr char kEnergyBonusBorder[] = "EnergyBonusBorder";
    static constexpr char kEnergyBonusMultiplier[] = "EnergyBonusMultiplier";
    // The text is plural although the constant is singular, and so is the one of
    // kEnergyBundlePriceMultiplier. The singular form would be a different key.
    static constexpr char kEnergyBundleBuyCount[] = "EnergyBundleBuyCounts";
    static constexpr char kEnergyBundleBuyDuration[] = "EnergyBundleBuyDuration";
    static constexpr char kEnergyBundlePriceMultiplier[] = "EnergyBundlePriceMultipliers";
    static constexpr char kEnergyBundlePriceTimeout[] = "EnergyBundlePriceTimeout";
    static constexpr char kEnergyGenerator[] = "EnergyGenerator";
    static constexpr char kQuestUpdateTimeKey[] = "QuestDailyUpdateTime";
    static constexpr char kQuestDailyRewardsKey[] = "QuestDailyRewards";
    // The text has to stay letter for letter as it is, because it is the id that a lookup
    // compares. The constant's name can change freely.
    static constexpr char kQuestLosePenaltyKey[] = "QuestDailyPentaly";
    static constexpr char kQuestDailyMaxDifficultyKey[] = "QuestDailyMaxDifficulty";
    // Holds the weekly key, although the constant's name mentions both periods. The daily
    // counterpart is the constant above.
    static constexpr char kQuestDailyWeeklyDifficultyKey[] = "QuestWeeklyMaxDifficulty";
    static constexpr char kQuestDailyIDKey[] = "QuestCompleteDaily";
    static constexpr char kQuestBootcampIDKey[] = "QuestCompleteBootcamp";
    static constexpr char kQuestWeeklyUpdateDayKey[] = "QuestWeeklyUpdateDay";
    static constexpr char kQuestBootcampRewardIDsKey[] = "QuestBootcampRewardIDs";
    static constexpr char kQuestBootcampRewardCountsKey[] = "QuestBootcampRewardCounts";
    static constexpr char kResourcesShopItemsRefreshTimeKey[] = "ResourcesShopItemsRefreshTime";
    static constexpr char kResourcesShopItemsRefreshCostCurrencyKey[] = "ResourcesShopItemsRefreshCostCurrency";
    static constexpr char kResourcesShopItemsRefreshCostValueKey[] = "ResourcesShopItemsRefreshCostValue";
    static constexpr char kResourcesShopCollectionChainsLimitKey[] = "ResourcesShopCollectionChainsLimit";
    static constexpr char kResourcesShopHouseChainsLimitKey[] = "ResourcesShopHouseChainsLimit";
    // This text and the next two drop the word Harbor, while the two harbor weight keys further up
    // keep it. A search for "Harbor" in the ids therefore finds only part of the group.
    static constexpr char kHarborCargoPriceMultiplierKey[] = "CargoPriceMultiplier";
    static constexpr char kHarborCargoProductionTimeMultiplierKey[] = "CargoProductionTimeMultiplier";
    static constexpr char kHarborCargoUseIngredients[] = "CargoUseIngredients";
    static constexpr char kProcessCompleteFreeTimeKey[] = "ProcessCompleteFreeTime";
    static constexpr char kHouseIDsToShowBuildInfo[] = "HouseIDsToShowBuildInfo";
    // The constant calls it a duration, the text a timer.
    static constexpr char kMergeCancelDurationKey[] = "MergeCancelTimer";
    static constexpr char kBattlePassAndLiveOpsMinPlayerLevel[] = "BattlePassAndLiveOpsMinPlayerLevel";
    static constexpr char kTwistedLiveOpsMinPlayerLevel[] = "TwistedLiveOpsMinPlayerLevel";
    static constexpr char kHealingItemFallback[] = "HealingItemFallbackReward";
    static constexpr char kHealingItemCollectionFallback[] = "HealingItemCollectionFallbackReward";
    static constexpr char kZooInventoryDefaultSlotsCapacityKey[] = "ZooInventoryDefaultSlotsCapacity";
    static constexpr char kZooInventorySlotsToBuyAmountKey[] = "ZooInventorySlotsToBuyAmount";
    static constexpr char kZooInventorySlotPriceKey[] = "ZooInventorySlotPrice";
    static constexpr char kSmallSortAuxiliaryToolKey[] = "SmallSortTool";
    static constexpr char kBigSortAuxiliaryToolKey[] = "BigSortTool";
    static constexpr char kConfigVersion[] = "Version";

    // Stand for computed rewards in reward configs
    static constexpr char kQuestDailyRewardKeyword[] = "QuestDailyReward";
    static constexpr char kHouseSelfRewardKeyword[] = "HouseSelfPart";
    static constexpr char kHouseCurrentRewardKeyword[] = "HousePart";
    static constexpr char kHouseExistingRewardKeyword[] = "HouseExistingPart";
    static constexpr char kGeneratorSelfPartRewardKeyword[] = "GeneratorSelfPart";
    // For collections the texts say Chest, here and in the two house collection keywords below.
    static constexpr char kCollectionSelfRewardKeyword[] = "ChestSelf";
    static constexpr char kCharacterPartRewardKeyword[] = "CharacterPart";
    static constexpr char kCurrentHouseCollection[] = "CurrentHouseChest";
    static constexpr char kPreviousHouseCollection[] = "PreviousHouseChest";
    // The Ingredient keywords below all begin with this text. Compare whole texts, because a
    // prefix test for "Ingredient" would also accept "IngredientProduct" or "IngredientSelfPart".
    static constexpr char kIngredientRewardKeyword[] = "Ingredient";
    static constexpr char kIngredientProductRewardKeyword[] = "IngredientProduct";
    static constexpr char kIngredientGoodsRewardKeyword[] = "IngredientGoods";
    static constexpr char kIngredientSelfRewardKeyword[] = "IngredientSelf";
    static constexpr char kIngredientPartRewardKeyword[] = "IngredientPart";
    static constexpr char kIngredientProductPartRewardKeyword[] = "IngredientProductPart";
    static constexpr char kIngredientGoodsPartRewardKeyword[] = "IngredientGoodsPart";
    static constexpr char kIngredientSelfPartRewardKeyword[] = "IngredientSelfPart";
    // The constants say Source where the texts say Chain, in this keyword and the next two.
    static constexpr char kIngredientSourcePartRewardKeyword[] = "IngredientChainPart";
    static constexpr char kIngredientSourceProductPartRewardKeyword[] = "IngredientProductChainPart";
    static constexpr char kIngredientSourceGoodsPartRewardKeyword[] = "IngredientGoodsChainPart";
    static constexpr char kGoodsAnyKeyword[] = "GoodsAny";
    // Both neighbours begin with this text as well. Code that matches by prefix has to test
    // GoodsAny and GoodsSelf first, or "GoodsAny" is taken for "Goods" followed by "Any".
    static constexpr char kGoodsAtIndexKeyword[] = "Goods";
    static constexpr char kGoodsSelfKeyword[] = "GoodsSelf";
    static constexpr char kZooCommonAnimalKeyword[] = "AnimalCommon";
    static constexpr char kZooRareAnimalKeyword[] = "AnimalRare";
    // Stands for the epic animal alone. AnimalRare is a keyword of its own, despite the word Rare
    // in this constant's name.
    static constexpr char kZooEpicRareKeyword[] = "AnimalEpic";
    static constexpr char kToolsAnyKeyword[] = "ToolsAny";
    static constexpr char kMainLiveOpsEntityKeyword[] = "MainLiveOpsObject";
    static constexpr char kMainLiveOpsGeneratorKeyword[] = "MainLiveOpsGenerator";
    static constexpr char kMainLiveOpsFactoryKeyword[] = "MainLiveOpsFactory";
    static constexpr char kMainLiveOpsChestSourceKeyword[] = "MainLiveOpsChestSource";
    // Also the beginning of MainLiveOpsChestSource, but not of MainLiveOpsFinalChest, so a prefix
    // test would mix up just two of the three.
    static constexpr char kMainLiveOpsChestKeyword[] = "MainLiveOpsChest";
    static constexpr char kMainLiveOpsFinalChestKeyword[] = "MainLiveOpsFinalChest";
    // All capitals, unlike the other keywords. A case-sensitive comparison doesn't match "Any".
    static constexpr char kDovoredoVaruAnyRewardKeyword[] = "ANY";
    static constexpr char kLiveOpsIslandsSecondaryObjectKeyword[] = "LiveOpsIslandsSecondaryObject";
    // HealingItemCollection below starts with this text too, so the two need a comparison of the
    // full text.
    static constexpr char kHealingItemEntityKeyword[] = "HealingItem";
    static constexpr char kHealingItemCollectionKeyword[] = "HealingItemCollection";

    static constexpr int kLotteryElementsCount = 12;
    // 24 * 60 * 60. As an int, a product with a number of days fits up to 24,855 days and
    // overflows from 24,856 on.
    static constexpr int kSecondsPerDay = 86400;
    static constexpr float kAutoCollectablesScaleBase = 7.5f;

    // Priorities in the queue of what is shown
    struct UI {
        // The lowest of these values. The wide gaps leave room to insert a new kind without
        // renumbering the others, as 350 does between 300 and 400.
        static constexpr int kInput = 0;
        static constexpr int kLevel = 100;
        static constexpr int kQuest = 200;
        // Equal to kQuest, so the number alone doesn't order a quest against a reward.
        static constexpr int kReward = 200;
        static constexpr int kOpening = 300;
        static constexpr int kSpecialFinish = 350;
        static constexpr int kSpecial = 400;
        static constexpr int kRateUs = 500;
        static constexpr int kTutorial = 1000;
    };

    // Kept in its own scope, so a trigger's name can't clash with a constant of the same name in
    // the outer struct.
    struct Triggers {
        static constexpr char kPlayerLevel[] = "PlayerLevel";
    };
};

}  // namespace game
