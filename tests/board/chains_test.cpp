/*
 * Tests how chains of items are read from the config, searched on the board and marked as
 * explored, and what a level costs. The board tests run in the game of the fixture, while the
 * first builds a service of its own over a changed config. The cost test needs no game.
 */
#include "board/board_fixture.h"
#include "board/chains/entity_chain_service.h"
#include "board/chains/entity_chains_helper.h"
#include "save/config/config_manager.h"

namespace game {
namespace {

using ChainsTest = BoardTest;

TEST_F(ChainsTest, AnUnknownIdKeepsItsLevelAndTheEarlierChainAnswers) {
    Get<ConfigManager>().Load(ShippedConfigWith(R"([
        {"$type": "EntityChainConfig", "Id": "Odd", "Entities": ["berry_1", "lost", "wand_4", "berry_7"]},
        {"$type": "EntityChainConfig", "Id": "Empty"}])"));
    auto chains = Game.Services().Build<EntityChainService>();
    chains->LoadConfigs();
    // Takes the one expected error out of the list while comparing it.
    EXPECT_EQ(std::exchange(Game.Errors, {}), std::vector<std::string>{"Null entity config at Odd at index 1"});

    // The unknown id still fills index 1, so wand_4 is at level 2. In this chain berry_7 would be
    // at 3, but the answer is 6, its level in the earlier chain.
    EXPECT_EQ(chains->GetChain("Odd")->LevelOf("wand_4"), 2);
    EXPECT_EQ(chains->GetLevelInChain("berry_7"), 6);
    EXPECT_EQ(chains->GetLevelInChain("lost"), -1);
    EXPECT_TRUE(chains->IsEntityIdInItemChain("wand_4", "berry_1"));
    // A chain without entities counts as finished though it was never started.
    EXPECT_FALSE(chains->IsChainStarted(*chains->GetChain("Empty")));
    EXPECT_TRUE(chains->IsChainFinished(*chains->GetChain("Empty")));
}

TEST_F(ChainsTest, ASearchGoesDownTheChain) {
    auto& chains = Get<EntityChainService>();
    EntityPtr low = Put("berry_2", {5, 5}), high = Put("berry_4", {5, 6}), second = Put("berry_4", {5, 7});
    EXPECT_EQ(chains.GetEntityInChain("berry_4", ChainGetterMethod::All), high);
    // Passing over berry_4 itself, the search goes down to berry_2. The last method passes over an
    // item of the asked kind only while it is active, so switching one off makes it the answer.
    EXPECT_EQ(chains.GetEntityInChain("berry_4", ChainGetterMethod::IgnoreSelf), low);
    EXPECT_EQ(chains.GetEntityInChain("berry_2", ChainGetterMethod::IgnoreSelfActive), nullptr);
    second->IsActive = false;
    EXPECT_EQ(chains.GetEntityInChain("berry_4", ChainGetterMethod::IgnoreSelfActive), second);
}

TEST_F(ChainsTest, AnItemIsDiscoveredOnceForGood) {
    size_t before = EventsOf(Game, "item_chain").size();
    // Both rounds make a berry_2, yet one event is added in total.
    for (int round = 0; round < 2; ++round) {
        PutAll("berry_1", {{6, 6}, {6, 7}, {8, 5}});
        Player.DragCell({8, 5}, {6, 6});
        Game.Wait(1);
    }
    EXPECT_EQ(EventsOf(Game, "item_chain").size(), before + 1);
    Game.Restart();
    EXPECT_TRUE(Get<EntityChainService>().IsEntityExplored("berry_2"));
    EXPECT_FALSE(Get<EntityChainService>().IsEntityExplored("berry_3"));
}

TEST(ChainCosts, BeyondTheListTheLastCostHolds) {
    constexpr int kCosts[] = {10, 20};
    // A level past the end takes the last cost, while a negative level or an empty list costs
    // nothing.
    EXPECT_EQ(GetCostByLevel(5, kCosts), 20);
    EXPECT_EQ(GetCostByLevel(-1, kCosts), 0);
    EXPECT_EQ(GetCostByLevel(0, {}), 0);
}

}  // namespace
}  // namespace game
