#include <set>

#include "economy/economy_fixture.h"
#include "economy/later_features.h"
#include "economy/rewards/prefix_calculator.h"
#include "economy/rewards/reward_placeholders.h"
#include "economy/rewards/reward_processor.h"
#include "save/config/entities/generator_configs.h"
#include "save/config/world/reward_configs.h"
#include "save/sections/quests_data.h"
#include "simulation/components/collection_components.h"
#include "simulation/entities/game_entity.h"
#include "support/no_twisted_park.h"

using namespace engine;
using namespace game;

class PlaceholdersTest : public EconomyTest {
protected:
    struct Healing : NoParkHealing {
        bool IsRunning = false;
        bool IsActive() const override { return IsRunning; }
    };

    void SetUp() override {
        EconomyTest::SetUp();
        Services.emplace(&Game.Services());
        Services->BindInstance(World)
            .As<IHouseService, ICharacterService, ICollectionService, IProductService, IManufacturingHelperService,
                IZooService, IQuestService, IMainLiveOpsService, ILiveOpsIslandsService, ITwistedParkVariantService>();
        Services->BindInstance(Park).As<IParkHealingLiveOpsService>();
        Services->Bind<PrefixCalculator>();
        Services->Bind<RewardPlaceholders>();
        Services->Bind<RewardProcessor>();
        Get<QuestsDataProvider>().Data.GetOrCreate().DailyData.CurrentDay = 1;
        Source.HouseChainID = "house_a", Source.CollectionChainID = "crate", Source.GeneratorChainID = "mill";
    }

    RewardPlaceholders& Placeholders() { return Services->Resolve<RewardPlaceholders>(); }
    void PaidBy(EntityType type, const GameEntityConfig& config) {
        GameEntity entity(type, config);
        Placeholders().CalculatePrefixes(&entity);
    }
    // All results of many draws, sorted.
    std::string Drawn(std::string_view id, bool reverse = false) {
        std::set<std::string> seen;
        for (int i = 0; i < 200; ++i) seen.insert(Placeholders().ConvertReward(id, reverse));
        return Join(seen, " ");
    }
    std::string Preview(std::string_view id) { return Join(Placeholders().GetPossibleRewards(id, true), " "); }
    static size_t Count(std::string_view ids) { return Split(ids, ' ').size(); }

    LaterFeatures World;
    Healing Park;
    ResourceSourceConfig Source;
    std::optional<Container> Services;
};

TEST_F(PlaceholdersTest, EachKindResolvesInDrawsAndPreviews) {
    struct Case {
        const char *Id, *Drawn, *Preview;
    };
    const Case cases[] = {
        {"Lottery_Tickets", "Lottery_Tickets", "Lottery_Tickets"},
        {"_3", "_3", "_3"},
        {"MainLiveOpsCurrency", "tickets", "MainLiveOpsCurrency"},
        {"QuestDailyReward", "tuesday", "tuesday"},
        {"Ingredient", "corn milk wheat", "wheat corn milk"},
        {"IngredientProduct", "corn wheat", "wheat corn"},
        {"IngredientGoods", "milk", "milk"},
        {"IngredientPart_2", "corn_2 milk_2 wheat_2", "wheat_2 corn_2 milk_2"},
        {"IngredientProductPart_1", "corn_1 wheat_1", "wheat_1 corn_1"},
        {"IngredientGoodsPart_1", "milk_1", "milk_1"},
        {"IngredientChainPart_4_0", "wheat_4", "IngredientChainPart_4_0"},  // before anything has shuffled them
        {"IngredientGoodsChainPart_4_1", "milk_4", "IngredientGoodsChainPart_4_1"},
        {"HousePart_2", "house_b_2", "house_b_2"},
        {"HousePart", "house_b_0", "house_b_HousePart"},
        {"HousePart_1_2", "house_b_1_2", "house_b_2"},
        {"HousePart_1_2_3", "HousePart_1_2_3", "house_b_3"},
        {"HouseSelfPart_2", "house_a_2", "house_a_2"},
        {"HouseExistingPart_3", "berry_3 house_b_3", "berry_3 house_b_3"},
        {"GeneratorSelfPart_1", "mill_1", "mill_1"},
        {"CharacterPart_2", "elf_2", "elf_2"},
        {"CurrentHouseChest_1", "box_b_1", "CurrentHouseChest_1"},
        {"PreviousHouseChest_1", "box_a_1", "PreviousHouseChest_1"},
        {"ChestSelf_1", "crate_1", "ChestSelf_1"},
        {"Goods_1", "jam", "jam"},
        {"Goods_2", "", ""},
        {"GoodsAny_0", "jam tea", "jam tea"},
        {"ToolsAny_0", "ToolsAny_0", "axe saw"},
        {"AnimalRare_2_0", "elk_2 fox_2 owl_2", "fox_2 owl_2 elk_2"},
        {"AnimalEpic_1_0", "", ""},
        {"HealingItem_2", "Soft_2", "Soft_2"},
        {"HealingItemCollection_2", "chest_1", "chest_1"},
        {"LiveOpsIslandsSecondaryObject_1", "kelp_1 shell_1", "shell_1 kelp_1"},
        {"MainLiveOpsChest_2", "fair_chest_2", "fair_chest_2"},
        {"MainLiveOpsObject_2", "fair_object_2", "fair_object_2"},
        {"MainLiveOpsChestSource", "fair_chest_source", "fair_chest_source"},
        {"MainLiveOpsFinalChest", "fair_final_chest", "fair_final_chest"},
        {"MainLiveOpsFactory", "fair_factory", "fair_factory"},
        {"MainLiveOpsGenerator", "fair_generator", "fair_generator"},
    };
    PaidBy(EntityType::ResourceSource, Source);
    for (const Case& given : cases) {
        EXPECT_EQ(Drawn(given.Id), given.Drawn) << given.Id;
        EXPECT_EQ(Preview(given.Id), given.Preview) << given.Id;
    }
    EXPECT_EQ(Count(Preview("GoodsAny_3")), 2u);
    EXPECT_EQ(Count(Preview("ToolsAny_1")), 1u);
    for (const char* broken : {"Goods_0", "Goods_x", "AnimalRare_3_1", "AnimalRare_1"}) EXPECT_ANY_THROW(Drawn(broken));

    Park.IsRunning = true;
    ProductSourceConfig field;
    field.Product = "wheat";
    PaidBy(EntityType::ProductResourceSource, field);
    EXPECT_EQ(Drawn("HealingItem_2"), "balm_2");
    EXPECT_EQ(Drawn("IngredientSelf"), "wheat");
    EXPECT_EQ(Drawn("IngredientSelfPart_2"), "wheat_seed_2");
}

TEST_F(PlaceholdersTest, HousePartsDependOnWhoseHouseIsBeingBuilt) {
    struct Case {
        const char *Current, *Own;
        bool Reverse;
        const char *Part, *SelfPart;
    };
    const Case cases[] = {
        {"house_b", "house_b", false, "", "house_b_2"},    {"", "house_a", false, "", "house_a_2"},
        {"house_b", "house_b", true, "house_b_2", ""},     {"house_b", "house_a", true, "house_b_2", "house_a_2"},
        {"", "house_a", true, "HousePart_2", "house_a_2"}, {"house_b", "", true, "house_b_2", ""},
    };
    for (const Case& given : cases) {
        SCOPED_TRACE(Format("'{0}' '{1}' {2}", given.Current, given.Own, given.Reverse));
        World.CurrentHouse = given.Current, Source.HouseChainID = given.Own;
        PaidBy(EntityType::ResourceSource, Source);
        EXPECT_EQ(Drawn("HousePart_2", given.Reverse), given.Part);
        EXPECT_EQ(Drawn("HouseSelfPart_2", given.Reverse), given.SelfPart);
    }
}

TEST_F(PlaceholdersTest, NothingOfAnEarlierPayerIsLeft) {
    PaidBy(EntityType::ResourceSource, Source);
    Placeholders().CalculatePrefixes(nullptr);
    const std::pair<const char*, const char*> complaints[] = {
        {"ChestSelf_1", "Can't add self collection reward from ChestSelf_1"},
        {"HouseSelfPart_1", "Can't add self house reward from HouseSelfPart_1"},
        {"GeneratorSelfPart_1", "Can't add self generator reward from GeneratorSelfPart_1"},
        {"IngredientSelf", "Can't add self product reward"},
    };
    for (auto [id, complaint] : complaints) {
        EXPECT_EQ(Placeholders().ConvertReward(id, false), "");
        EXPECT_EQ(TakeErrors(), complaint);
    }
}

TEST_F(PlaceholdersTest, WithoutAHouseNoneIsDrawn) {
    World.BuiltHouses = {}, World.CurrentHouse = "";
    Placeholders().CalculatePrefixes(nullptr);
    EXPECT_EQ(Placeholders().ConvertReward("HouseExistingPart_1", false), "");
    EXPECT_EQ(TakeErrors(), "No existing houses for HouseExistingPart_1");
    World.BuiltHouses = {"berry_7"};  // all are built
    Placeholders().CalculatePrefixes(nullptr);
    EXPECT_EQ(Drawn("HouseExistingPart_1"), "berry_1");
}

TEST_F(PlaceholdersTest, ACountLimitsHowManyDifferentChainsComeOut) {
    PaidBy(EntityType::ProductSourceGenerator, ProductSourceGeneratorConfig());
    EXPECT_EQ(Count(Drawn("IngredientChainPart_4_2")), 2u);
    EXPECT_EQ(Count(Drawn("AnimalRare_1_2")), 2u);
    EXPECT_EQ(Drawn("AnimalRare_1_8"), "elk_1 fox_1 owl_1");

    std::set<RewardPlaceholders::Ids> offers;
    for (int i = 0; i < 200; ++i) offers.insert(Placeholders().GetPossibleRewards("AnimalRare_1_2", false));
    EXPECT_EQ(offers.size(), 6u);  // every ordered pair of two different animals
}

TEST_F(PlaceholdersTest, LongAndShrunkenListsAreNeverReadPastTheirEnd) {
    World.Products = World.RareAnimals = Split("a b c d e f g h i j k l m n", ' ');
    PaidBy(EntityType::ProductSourceGenerator, ProductSourceGeneratorConfig());
    EXPECT_EQ(Count(Drawn("IngredientProductChainPart_1_0")), 10u);
    EXPECT_EQ(Count(Drawn("AnimalRare_1_0")), 10u);
    EXPECT_EQ(Placeholders().GetPossibleRewards("AnimalRare_1_12", false).size(), 12u);

    World.Products = {"a"};
    Placeholders().CalculatePrefixes(nullptr);
    EXPECT_EQ(Drawn("IngredientProductChainPart_1_10"), "a_1");
}

TEST_F(PlaceholdersTest, AStaticSourceDropsInReverseAndItsExtrasFromItsOwnHouseOn) {
    auto one = [](std::string item) {
        RewardUnitConfig unit;
        unit.TotalCounts = unit.TotalWeights = unit.ItemWeights = {1};
        unit.Items = {item};
        return unit;
    };
    const RewardUnitConfig usual = one("HousePart_1"), extra = one("HousePart_2");
    Source.HouseChainID = "house_b";
    GameEntity rock(EntityType::StaticResourceSource, Source);
    auto& units = rock.Components.Add<ExtraCollectionByLevelComponent>();
    units.PossibleRewards = {&usual}, units.ExtraPossibleRewards = {&extra};

    for (auto [house, drop] :
         {std::pair{"house_a", "house_a_1:1"}, {"house_b", "house_b_2:1"}, {"house_c", "house_c_2:1"}}) {
        World.CurrentHouse = house;
        EXPECT_EQ(Lines(Services->Resolve<RewardProcessor>().CalculateRewards(units, &rock)), drop);
    }
}
