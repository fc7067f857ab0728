#include "board/tools/tools_fixture.h"
#include "controllers/i_entity_controller.h"
#include "economy/energy/i_energy_service.h"
#include "save/config/map_level_type.h"
#include "save/sections/map_level_data_provider.h"
#include "support/game/cheats.h"
#include "support/game/offer_stage.h"
#include "ui/hud/experience/player_view_model.h"
#include "ui/hud/game_ui_view_model.h"

namespace game {
namespace {

class Undo : public ToolsTest {
protected:
    IMergeService& Merges() { return Get<IMergeService>(); }
    int Experience() { return Get<MapLevelDataProvider>().Data->Experience; }
    // The result stands on 6:6.
    void MergeThree(std::string_view id, std::string_view dragged = {}) {
        PutAll(id, {{6, 6}, {6, 7}});
        Put(dragged.empty() ? id : dragged, {8, 8});
        Player.DragCell({8, 8}, {6, 6});
        Game.Frames(2);
    }
};

TEST_F(Undo, TakesBackWhatTheMergeGaveAsFarAsItIsStillThere) {
    MergeThree("brick_1");
    EXPECT_EQ(Held("Soft"), 7);
    EXPECT_EQ(Experience(), 2);  // the listed experience, not the item's own

    Get<MapLevelDataProvider>().Data->Experience = 9;
    SetCurrency(Game, "Soft", 3);
    Merges().CancelMerge();
    Merges().CancelMerge();
    Game.Frames(2);
    Game.Restart();
    EXPECT_EQ(Count("brick_1"), 3);
    EXPECT_EQ(Count("brick_2"), 0);
    EXPECT_EQ(Held("Soft"), 0);
    EXPECT_EQ(Experience(), 7);
}

TEST_F(Undo, LeavesNoStarOfTheMergeInTheLevelsBar) {
    const PlayerViewModel& bar = Get<GameUIViewModel>().PlayerViewModel();
    for (float moment = 0.1f; moment < 2; moment += 0.1f) {  // at every moment while the stars fly into the bar
        MergeThree("brick_1");
        Game.Wait(moment);
        Merges().CancelMerge();
        Game.Wait(2);
        EXPECT_EQ(*bar.Experience, 0) << moment;
        ClearBoard(Game);
    }
}

TEST_F(Undo, TakesBackTheEnergyOfBerriesAndEndsOnceThatIsSpent) {
    SkipOffers(Game);
    RunCheat(Game, "Get to level", {"7"});
    SetCurrency(Game, "MainEnergy", 0);
    MergeThree("berry_4");
    EXPECT_EQ(Held("MainEnergy"), 2);
    Merges().CancelMerge();
    EXPECT_EQ(Held("MainEnergy"), 0);

    EXPECT_FALSE(HasSent("energy", R"("value":0)"));

    // With free energy, the player pays nothing, but an undo still takes back what he got.
    Get<IEnergyService>().AddFreeEnergy(std::array{MapLevelType::Main}, 60);
    Game.Frames(2);
    ClearBoard(Game);
    MergeThree("berry_4");
    Merges().CancelMerge();
    EXPECT_FALSE(HasSent("energy", R"("value":0)"));

    Game.Frames(2);
    ClearBoard(Game);
    MergeThree("berry_4");
    ASSERT_TRUE(Merges().CanCancelMerge());
    SetCurrency(Game, "MainEnergy", 1);
    Game.Frames(1);
    EXPECT_FALSE(Merges().CanCancelMerge());
}

TEST_F(Undo, IsOfferedOnlyForPlainItemsMergedWithoutAStar) {
    for (auto [id, isOffered] : {std::pair("berry_1", true), {"bush_berry_1_1", false}, {"chest_1", true}}) {
        MergeThree(id);
        EXPECT_EQ(Merges().CanCancelMerge(), isOffered) << id;
        Game.Wait(1);
    }
    MergeThree("berry_1", "star_wish");
    Game.Wait(1);
    Player.Tap(Player.Find("Confirm"));
    EXPECT_EQ(At({6, 6}), "berry_2");
    EXPECT_FALSE(Merges().CanCancelMerge());
}

TEST_F(Undo, EndsWithItsTimeOrOnceTheResultIsUsed) {
    auto& actions = Get<IEntityController>();
    const std::function<void()> ends[] = {
        [&] { Game.Wait(20.1f); },
        [&] { actions.OpenCollection(6, 6).Forget(); },
        [&] { RemoveEntity(Game, {6, 6}); },
        [&] {  // it gives one item, and keeps the rest
            FillUp("flower_1");
            RemoveEntity(Game, {4, 4});
            actions.OpenCollection(6, 6).Forget();
            ASSERT_EQ(At({6, 6}), "crate_clay_2");
        },
    };
    for (const auto& end : ends) {
        MergeThree("crate_clay_1");
        ASSERT_TRUE(Merges().CanCancelMerge());
        end();
        Game.Frames(1);
        EXPECT_FALSE(Merges().CanCancelMerge()) << &end - ends;
        Get<MapLevelDataProvider>().Data->Experience = 0;
        Game.Wait(1);
        ClearBoard(Game);
    }
}

TEST_F(Undo, WithoutRoomItSaysSoAndStaysOffered) {
    MergeThree("berry_1");
    FillUp("flower_1");
    RemoveEntity(Game, {4, 4});
    Merges().CancelMerge();
    Game.Frames(2);
    EXPECT_EQ(At({6, 6}), "berry_2");
    EXPECT_TRUE(HasSent("help_item", "fail"));
    EXPECT_TRUE(Merges().CanCancelMerge());

    RemoveEntity(Game, {9, 9});
    Merges().CancelMerge();
    EXPECT_EQ(Count("berry_1"), 3);
}

TEST_F(Undo, LeavesTheCellsOfAWaitingItemAlone) {
    MergeThree("berry_1");
    EntityPtr barn = Put("barn", {8, 8});
    Put("flower_1", {4, 5});
    Map().RemoveObject(*barn);
    barn->SetPosition({4, 5});
    Map().PlaceObject(*barn, {4, 5}, false, true);
    PutAll("flower_1", {{6, 5}, {7, 6}, {6, 7}});
    Merges().CancelMerge();
    EXPECT_EQ(Count("berry_1"), 3);
    EXPECT_EQ(At({5, 6}), "barn");
}

}  // namespace
}  // namespace game
