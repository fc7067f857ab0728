#include <cmath>
#include <map>

#include "economy/commands/calculate_rewards_commands.h"
#include "economy/commands/select_rewards_commands.h"
#include "economy/economy_fixture.h"
#include "economy/rewards/reward_processor.h"
#include "map/i_map.h"
#include "save/config/i_config_manager.h"
#include "save/config/world/reward_configs.h"
#include "simulation/components/collection_components.h"
#include "simulation/entities/game_entity.h"
#include "simulation/entities/i_entity_processor.h"

using namespace engine;
using namespace game;

class DrawsTest : public EconomyTest {
protected:
    std::string_view MoreConfigs() const override {
        return R"([
{"$type": "RewardUnitConfig", "Id": "two_berries", "TotalCounts": [2], "TotalWeights": [1], "Items": ["berry_1"], "ItemWeights": [1]},
{"$type": "RewardUnitConfig", "Id": "a_berry", "TotalCounts": [0, 1], "TotalWeights": [0, 5], "Items": ["berry_1"], "ItemWeights": [1]},
{"$type": "RewardUnitConfig", "Id": "flowers", "TotalCounts": [3], "TotalWeights": [1], "Items": ["flower_1", "nothing"], "ItemWeights": [1, 0]},
{"$type": "RewardUnitConfig", "Id": "weightless", "TotalCounts": [2], "TotalWeights": [0], "Items": ["wand_1"], "ItemWeights": [1]},
{"$type": "RewardUnitConfig", "Id": "nobody", "TotalCounts": [2], "TotalWeights": [1], "Items": ["GoodsAny_1"], "ItemWeights": [1]},
{"$type": "SelectionCollectionRewardConfig", "Id": "common_a", "RewardsConfig": "two_berries", "RarityValue": 11},
{"$type": "SelectionCollectionRewardConfig", "Id": "common_b", "RewardsConfig": "a_berry", "RarityValue": 11},
{"$type": "SelectionCollectionRewardConfig", "Id": "rare", "RewardsConfig": "flowers", "RarityValue": 12},
{"$type": "ChoiceCollectionConfig", "Id": "choice", "VisualPath": "Entities/chest_1",
 "RewardsConfigs": ["two_berries", "nobody", "flowers", "a_berry"]},
{"$type": "SelectionCollectionConcreteConfig", "Id": "selection", "VisualPath": "Entities/chest_1", "RewardValues": [11, 12, 11]}])";
    }

    RewardProcessor& Rewards() { return Get<RewardProcessor>(); }
    const RewardUnitConfig* Unit(std::string_view id) { return Get<IConfigManager>().Get<RewardUnitConfig>(id); }
    EntityPtr Put(std::string_view id) { return Get<IEntityProcessor>().Create(id, kCell.X, kCell.Y).Build(); }
    EntityPtr AfterRestart() {
        Game.Frames(1);
        Game.Restart();
        return Get<IMap>().GetEntityOnCell(kCell);
    }

    static constexpr Vector2Int kCell{7, 4};
};

TEST_F(DrawsTest, AHundredThousandDrawsMatchTheirWeights) {
    constexpr int kDraws = 100'000;
    RewardUnitConfig unit;
    unit.TotalCounts = {0, 1, 2}, unit.TotalWeights = {1, 6, 3};
    unit.Items = {"a", "never", "b", "c", "d"}, unit.ItemWeights = {60, 0, 30, 9, 1};
    const RewardUnitConfig* units[] = {&unit};

    std::map<int, int> counts;
    std::map<std::string, int> items;
    int total = 0;
    for (int i = 0; i < kDraws; ++i) {
        int count = 0;
        for (const RewardEntry& reward : Rewards().CalculateRewards(units, nullptr, false, i == 0)) {
            items[reward.ResourceID] += reward.Amount;
            count += reward.Amount;
        }
        ++counts[count];
        total += count;
    }
    // Within four standard deviations.
    auto expectShare = [](int seen, int tries, double chance) {
        EXPECT_NEAR(seen, tries * chance, 4 * std::sqrt(tries * chance * (1 - chance)));
    };
    for (int count : unit.TotalCounts) expectShare(counts[count], kDraws, unit.TotalWeights[count] / 10.0);
    for (size_t i = 0; i < unit.Items.size(); ++i)
        expectShare(items[unit.Items[i]], total, unit.ItemWeights[i] / 100.0);
}

TEST_F(DrawsTest, UnitsAreSummedInTheOrderOfTheirFirstDraws) {
    const RewardUnitConfig* units[] = {Unit("a_berry"), Unit("weightless"), Unit("flowers"), Unit("nobody"),
                                       Unit("two_berries")};
    EXPECT_EQ(Lines(Rewards().CalculateRewards(units, nullptr)), "berry_1:3 flower_1:3");
    EXPECT_EQ(Lines({Rewards().CalculateSingularRewards(*Unit("flowers")).value()}), "flower_1:3");
    EXPECT_FALSE(Rewards().CalculateSingularRewards(*Unit("nobody")));
}

TEST_F(DrawsTest, APreviewOfAUnitListsOnlyWhatExists) {
    auto preview = Rewards().GetPossibleRewards(*Unit("flowers"));
    EXPECT_EQ(preview.Size(), 1u);
    EXPECT_EQ(preview.At("flower_1"), RewardProcessor::Ids{"flower_1"});
}

TEST_F(DrawsTest, WhatIsDrawnStaysUnlessForced) {
    EntityPtr chest = Put("chest_1");
    RewardEntries& held = chest->Get<IHasRewards>().Rewards;
    held = {{"berry_7", 1}};
    Execute(CalculateEntityRewardsCommand{chest});
    EXPECT_EQ(Lines(held), "berry_7:1");
    Execute(CalculateEntityRewardsCommand{chest, true});
    EXPECT_FALSE(held.empty() || Contains(Lines(held), "berry_7"));
}

TEST_F(DrawsTest, AChoiceIsOfferedOnceAndTheFirstPickStands) {
    EntityPtr chest = Put("choice");
    Game.Frames(1);
    Execute(CalculateChoiceRewardsCommand{chest});
    chest = AfterRestart();
    auto& choice = chest->Get<ChoiceCollectionComponent>();
    EXPECT_EQ(Lines(choice.AvailableRewards), "berry_1:2 flower_1:3");
    EXPECT_EQ(Join(Rewards().GetCollectionRewards(choice, chest.get()), " "), "berry_1 flower_1 nothing");

    EXPECT_NE(Execute(SelectEntityRewardCommand{chest, 2}), "");
    Execute(SelectEntityRewardCommand{chest, 1});
    Execute(SelectEntityRewardCommand{chest, 0});
    EXPECT_EQ(Lines(choice.Rewards), "flower_1:3");
}

TEST_F(DrawsTest, ASelectionIsGroupedByRarityAndPaysItsMarks) {
    EntityPtr chest = Put("selection");
    Execute(CalculateSelectionRewardsCommand{chest});
    std::string offer = Lines(chest->Get<IHasAvailableRewards>().AvailableRewards);
    EXPECT_TRUE(offer == "berry_1:1 berry_1:2 flower_1:3" || offer == "berry_1:2 berry_1:1 flower_1:3") << offer;
    Game.Frames(1);
    for (int slot : {2, 0, 1, 2, 0}) Execute(AddSelectionEntityRewardCommand{chest, slot});
    Execute(RemoveSelectionEntityRewardCommand{chest, 0});

    chest = AfterRestart();
    Execute(CalculateSelectionRewardsCommand{chest});
    auto& selection = chest->Get<SelectionCollectionComponent>();
    EXPECT_EQ(Lines(selection.AvailableRewards), offer);

    Execute(AddSelectionEntityRewardCommand{chest, 9});
    EXPECT_NE(Execute(SetSelectionEntityRewardCommand{chest}), "");
    Execute(RemoveSelectionEntityRewardCommand{chest, 9});
    for (int confirmations = 0; confirmations < 2; ++confirmations) {
        Execute(SetSelectionEntityRewardCommand{chest});
        EXPECT_EQ(Lines(selection.Rewards), "flower_1:6 berry_1:3");
    }
    EXPECT_THROW(Rewards().CalculateSelectionRewards(std::vector{12, 12}), std::out_of_range);
}
