#include <algorithm>

#include "content_checks.h"
#include "engine/strings/format.h"
#include "engine/strings/strings.h"
#include "record_fields.h"
#include "save/config/config_class.h"
#include "save/constants.h"

namespace game {

using namespace engine;

namespace {

// A field that holds ids, and the class of the records that they name. A rule holds for derived classes too.
// Fields that end in "ChainID" or "ChainId" need no line.
struct IdField {
    std::string_view Class, Field, Names;
};
constexpr IdField kIdFields[] = {
    {"GameEntityConfig", "MergedID", "GameEntityConfig"},
    {"GameEntityConfig", "ExplorationRewardID", "ResourceConfig"},
    {"GameEntityConfig", "ActivationRewardIDs", "BaseGameConfig"},
    {"GameEntityConfig", "MergeRewardIDs", "BaseGameConfig"},
    {"GameEntityConfig", "ShopPriceCurrency", "ResourceConfig"},
    {"GameEntityConfig", "ReplaceObsoleteReward", "RewardUnitConfig"},
    {"CollectableConfig", "ResourceID", "BaseGameConfig"},
    {"CollectionConfig", "RewardsConfigs", "RewardUnitConfig"},
    {"SourceLevelConfig", "Rewards", "RewardUnitConfig"},
    {"ResourceSourceConfig", "LevelConfigs", "SourceLevelConfig"},
    {"StaticResourceSourceConfig", "ExtraConfigs", "SourceLevelConfig"},
    {"TwistedGeneratorConfig", "VariantConfigs", "TwistedGeneratorVariantConfig"},
    {"TwistedGeneratorConfig", "ReloadConfigs", "TwistedGeneratorReloadConfig"},
    {"TwistedGeneratorVariantConfig", "LevelConfigs", "SourceLevelConfig"},
    {"GeneratorConfig", "LevelConfigs", "SourceLevelConfig"},
    {"ProductSourceConfig", "LevelConfigs", "SourceLevelConfig"},
    {"ProductSourceConfig", "Product", "GameEntityConfig"},
    {"RandomSourceGeneratorConfig", "LevelConfigs", "SourceLevelConfig"},
    {"RandomSourceGeneratorConfig", "RequiredItemsConfigs", "RandomRewardUnitConfig"},
    {"MainLiveOpsResourceSourceConfig", "LevelConfigs", "SourceLevelConfig"},
    {"MainLiveOpsSourceGeneratorConfig", "LevelConfigs", "SourceLevelConfig"},
    {"MainLiveOpsCollectionSourceConfig", "LevelConfigs", "SourceLevelConfig"},
    {"HouseConfig", "ProgressRewards", "ManufacturingRewardConfig"},
    {"HouseConfig", "CycleProgressRewards", "ManufacturingRewardConfig"},
    {"HouseConfig", "Goods", "GoodsConfig"},
    {"GoodsConfig", "ResourcesIds", "AutoCollectableConfig"},
    {"ManufacturingRewardConfig", "GoodsReward", "GoodsConfig"},
    {"ManufacturingRewardConfig", "RewardIDs", "BaseGameConfig"},
    {"HouseConfig", "PartID", "StubConfig"},
    {"HouseConfig", "BuiltRewardResourceIDs", "BaseGameConfig"},
    {"HouseRankUpgradeConfig", "ResourceIDs", "StubConfig"},
    {"CharacterConfig", "ExploreRewardResourceIDs", "BaseGameConfig"},
    {"ProductConfig", "ResourceIDs", "AutoCollectableConfig"},
    {"ProductConfig", "ProductID", "FixedCollectionConfig"},
    {"ProductByLevelConfig", "ProductIDs", "ProductConfig"},
    {"FixedCollectionConfig", "ResourceIDs", "GameEntityConfig"},
    {"HarborConfig", "Ships", "HarborShipConfig"},
    {"HarborShipConfig", "SlotIDs", "HarborCargoSlotConfig"},
    {"AnimalsCollectionConfig", "RewardUnitId", "RewardUnitConfig"},
    {"AviaryConfig", "LevelConfigIDs", "AviaryLevelConfig"},
    {"EntityChainConfig", "Entities", "GameEntityConfig"},
    {"ItemsBookConfig", "Chains", "EntityChainConfig"},
    {"QuestConfig", "ResourceIDs", "BaseGameConfig"},
    {"ProgressQuestConfig", "RequiredQuests", "ProgressQuestConfig"},
    {"ProgressQuestConfig", "RequiredEntities", "GameEntityConfig"},
    {"ProgressQuestConfig", "InstantCompleteQuestId", "ProgressQuestConfig"},
    {"ProgressQuestConfig", "StartDialogueId", "DialogueConfig"},
    {"ProgressQuestConfig", "CompleteDialogueId", "DialogueConfig"},
    {"WeeklyQuestParametersConfig", "ResourceIDs", "BaseGameConfig"},
    {"MapLevelConfig", "EnergyId", "ResourceConfig"},
    {"MapLevelConfig", "StartingCurrencyIDs", "ResourceConfig"},
    {"ResourcesLevelAreaConfig", "UnlockResourcesIds", "BaseGameConfig"},
    {"ResourcesLevelAreaConfig", "RewardIds", "BaseGameConfig"},
    {"PlayerLevelConfig", "ResourceIDs", "BaseGameConfig"},
    {"RewardUnitConfig", "Items", "GameEntityConfig"},  // a currency can't be dropped on the board
    {"SelectionCollectionRewardConfig", "RewardsConfig", "RewardUnitConfig"},
    {"AirShipRewardUnitSet", "RewardUnits", "RewardUnitConfig"},
    {"DialogueConfig", "Replicas", "DialogueReplicaConfig"},
    {"LiveOpsConfig", "BindedActivatables", "ActivateableConfig"},
    {"TimeReductionLiveOpsConfig", "InstructionBuildingId", "StubConfig"},
    {"MainLiveOpsConfig", "ItemBookConfigId", "MainLiveOpsItemsBookConfig"},
    {"DovoredoVaruConfig", "AdditionalRewards", "DovoredoVaruAdditionalRewardConfig"},
    {"PelkoShowConfig", "Stages", "PelkoShowStageConfig"},
    {"PelkoShowStageConfig", "Steps", "PelkoShowStepConfig"},
    {"PelkoShowStepConfig", "NextStepsIds", "PelkoShowStepConfig"},
    {"LotteryConfig", "WheelLevelsIds", "LotteryWheelLevelConfig"},
    {"LotteryWheelLevelConfig", "LotteryLevelsIds", "LotteryLevelsConfig"},
    {"LotteryLevelsConfig", "LotteryRewardsIds", "LotteryRewardsConfig"},
    {"BattlePassCommonConfig", "Levels", "BattlePassLevelConfig"},
    {"MiniLiveOpsConfig", "Levels", "MiniLiveOpsLevelConfig"},
    {"LiveOpsIslandConfig", "ExpeditionID", "ExpeditionConfig"},
    {"ParkHealingLiveOpsConfig", "VariantId", "TwistedParkVariantConfig"},
    {"TwistedParkVariantConfig", "HealingItemRewardsId", "HealingItemRewardConfig"},
    {"OfferCommonConfig", "ConcreteOfferIds", "OfferConcreteConfig"},
    {"OfferEnergyGeneratorConfig", "GeneratorId", "EnergyGeneratorConfig"},
};

// Lists that belong together element by element. A pair like "RewardIDs" and "RewardCounts" needs no line.
struct ParallelLists {
    std::string_view Class, First, Second;
};
constexpr ParallelLists kParallelLists[] = {
    {"RewardUnitConfig", "TotalCounts", "TotalWeights"},
    {"RewardUnitConfig", "Items", "ItemWeights"},
    {"LevelAreaConfig", "AreaRevealTypes", "AreaRevealValues"},
    {"AirShipRewardUnitSet", "RewardUnits", "Weights"},
    {"WeeklyQuestParametersConfig", "ResourceIDs", "TargetPoints"},
    {"EnergyLotteryConfig", "EnergyPrizes", "PrizeWeights"},
    {"ActivateableConfig", "ActivationTriggers", "ActivationTriggersParams"},
    {"ActivateableConfig", "DeactivationTriggers", "DeactivationTriggersParams"},
};
constexpr std::string_view kAmountEndings[] = {"Values", "Counts", "Amounts", "Amount", "Weights"};

// A draw may name these in place of an item, with or without numbers behind them.
constexpr std::string_view kPlaceholders[] = {
    Constants::kQuestDailyRewardKeyword,
    Constants::kHouseSelfRewardKeyword,
    Constants::kHouseCurrentRewardKeyword,
    Constants::kHouseExistingRewardKeyword,
    Constants::kGeneratorSelfPartRewardKeyword,
    Constants::kCollectionSelfRewardKeyword,
    Constants::kCharacterPartRewardKeyword,
    Constants::kCurrentHouseCollection,
    Constants::kPreviousHouseCollection,
    Constants::kIngredientRewardKeyword,
    Constants::kIngredientProductRewardKeyword,
    Constants::kIngredientGoodsRewardKeyword,
    Constants::kIngredientSelfRewardKeyword,
    Constants::kIngredientPartRewardKeyword,
    Constants::kIngredientProductPartRewardKeyword,
    Constants::kIngredientGoodsPartRewardKeyword,
    Constants::kIngredientSelfPartRewardKeyword,
    Constants::kIngredientSourcePartRewardKeyword,
    Constants::kIngredientSourceProductPartRewardKeyword,
    Constants::kIngredientSourceGoodsPartRewardKeyword,
    Constants::kGoodsAnyKeyword,
    Constants::kGoodsAtIndexKeyword,
    Constants::kGoodsSelfKeyword,
    Constants::kZooCommonAnimalKeyword,
    Constants::kZooRareAnimalKeyword,
    Constants::kZooEpicRareKeyword,
    Constants::kToolsAnyKeyword,
    Constants::kMainLiveOpsEntityKeyword,
    Constants::kMainLiveOpsGeneratorKeyword,
    Constants::kMainLiveOpsFactoryKeyword,
    Constants::kMainLiveOpsChestSourceKeyword,
    Constants::kMainLiveOpsChestKeyword,
    Constants::kMainLiveOpsFinalChestKeyword,
    Constants::kDovoredoVaruAnyRewardKeyword,
    Constants::kLiveOpsIslandsSecondaryObjectKeyword,
    Constants::kHealingItemEntityKeyword,
    Constants::kHealingItemCollectionKeyword,
};

bool IsPlaceholder(std::string_view id) { return std::ranges::count(kPlaceholders, id.substr(0, id.find('_'))) > 0; }

struct FieldCheck {
    const ContentSources& Sources;
    const EntityWithId& Record;
    Faults& Found;

    void Report(std::string_view field, const std::string& reason) const {
        Found.push_back(Sources.PlaceOf(Record, field) + ": " + reason);
    }

    void Id(std::string_view field, std::string_view id, std::string_view className) const {
        const auto* named = Sources.Find<EntityWithId>(id);
        if (!named && field == "Items" && IsPlaceholder(id)) return;
        if (id == Constants::kQuestDailyRewardKeyword && IsOfClass(Record, "DailyQuestConfig")) return;
        if (!named) return Report(field, Format("there is no record \"{0}\"", id));
        if (IsOfClass(*named, className)) return;
        if (field == "Items" && IsOfClass(*named, "ResourceConfig") && ComesByAirShip()) return;
        Report(field, Format("\"{0}\" is a {1}, not a {2}", id, ClassOf(*named).Name, className));
    }

    // A reward unit that goes through no board, so that it may hold currencies.
    bool ComesByAirShip() const {
        return std::ranges::any_of(Sources.Records, [this](const auto& each) {
            if (!IsOfClass(*each, "AirShipRewardUnitSet")) return false;
            return std::ranges::count(TextsIn(*each, "RewardUnits"), Record.Id) > 0;
        });
    }

    void Ids(std::string_view field, std::string_view className) const {
        for (const std::string& id : TextsIn(Record, field)) Id(field, id, className);
    }

    void Lengths(std::string_view first, std::string_view second) const {
        size_t wanted = LengthOf(Record, first), length = LengthOf(Record, second);
        if (length != wanted) Report(second, Format("has {0} entries, but {1} has {2}", length, first, wanted));
    }

    // "MainEnergy, Soft" with "2, 30"
    void Costs() const {
        std::vector<std::string> costs = TextsIn(Record, "ResourceCostIDs");
        std::vector<std::string> values = TextsIn(Record, "ResourceCostValues");
        for (size_t i = 0; i < std::min(costs.size(), values.size()); ++i) {
            std::vector<std::string> ids = Split(costs[i], ',', EmptyPieces::Drop);
            std::vector<std::string> amounts = Split(values[i], ',', EmptyPieces::Drop);
            for (const std::string& id : ids) Id("ResourceCostIDs", Trimmed(id), "BaseGameConfig");
            auto isAmount = [](const std::string& text) { return ParseNumber<int>(text).value_or(-1) >= 0; };
            if (amounts.size() != ids.size() || !std::ranges::all_of(amounts, isAmount)) {
                Report("ResourceCostValues",
                       Format("\"{0}\" is not one amount for each of \"{1}\"", values[i], costs[i]));
            }
        }
    }

    void ByName(const RecordType& type, const Member& member) const {
        std::string_view name = member.Name;
        if (name.ends_with("ChainID") || name.ends_with("ChainId")) Ids(name, "EntityChainConfig");
        if (name == "ResourceCostIDs") Costs();
        if (!name.ends_with("IDs") && !name.ends_with("Ids")) return;
        for (std::string_view ending : kAmountEndings) {
            std::string amounts = std::string(name.substr(0, name.size() - 3)).append(ending);
            if (type.Find(amounts)) Lengths(name, amounts);
        }
    }

    void Own(const RecordType& type) const {
        if (Record.Validate(Sources.ById)) return;
        std::vector<std::string> lengths;
        for (const Member& member : type.Members) {
            size_t length = member.Type().Kind == ValueKind::List ? LengthOf(Record, member.Name) : 0;
            if (length > 0) lengths.push_back(Format("{0} {1}", member.Name, length));
        }
        Report({}, Format("fails the check of a {0}; its lists have: {1}", type.Name, Join(lengths, ", ")));
    }

    void Run() const {
        const RecordType& type = ClassOf(Record);
        Own(type);
        for (const Member& member : type.Members) ByName(type, member);
        for (const IdField& rule : kIdFields) {
            if (IsOfClass(Record, rule.Class)) Ids(rule.Field, rule.Names);
        }
        for (const ParallelLists& rule : kParallelLists) {
            if (IsOfClass(Record, rule.Class)) Lengths(rule.First, rule.Second);
        }
    }
};

}  // namespace

void CheckRecordFields(const ContentSources& sources, Faults& faults) {
    for (const auto& record : sources.Records) FieldCheck{sources, *record, faults}.Run();
}

}  // namespace game
