/*
 * Follows sources through their cycle: starting takes the cost and fixes the rewards, time ripens
 * them, and finishing puts the items on the board and moves the source to its next level. Tests
 * drive this with Start, Skip and Finish and look the source up by its cell. Many restart the game
 * between steps to show that timer, level and waiting rewards survive in the save. Others leave
 * too little room, energy or items and check that a step which can't be completed doesn't count.
 */
#include "economy/energy/i_energy_service.h"
#include "framework/disposables/disposable_collection.h"
#include "framework/events/catalogue/board_events.h"
#include "framework/events/catalogue/production_events.h"
#include "save/config/map_level_type.h"
#include "save/game_state/i_game_state_loader.h"
#include "save/game_state/persistent_game_state_data.h"
#include "simulation/components/timer_components.h"
#include "support/production_fixture.h"

namespace game {
namespace {

class Sources : public ProductionTest {
protected:
    int LevelHere() { return At(kHere)->Get<IHasLevel>().CurrentLevel; }
    // Leaves the source ripe but not collected; the extra second takes the timer safely past its
    // end.
    void Ripen() {
        Start();
        Skip(TimerAt(kHere).TotalTime + 1);
    }
    // The saved state of the entity on a cell: "Level=0 TimeLeft=5 ".
    std::string SavedAt(Cell cell) {
        // Goes through JSON so that a test can compare the stored parameters in one piece, names
        // and order included. A cell without a record gives an empty text.
        std::string text;
        for (const auto& record : Get<IGameStateLoader>().LevelData()->Entities) {
            if (Cell{record.X, record.Y} != cell) continue;
            const engine::Json json = engine::Json::Parse(engine::ToJson(record));
            for (const auto& parameter : json.At("Parameters").AsList()) {
                text += parameter.At("Key").AsText() + "=" + parameter.At("Value").ToText() + " ";
            }
        }
        return text;
    }
};

TEST_F(Sources, OneCostsEnergyRunsItsTimeYieldsAndGoesToItsNextLevel) {
    Put("tree_pine_1_1");
    Start();
    EXPECT_EQ(Energy(), 36);
    // The timer runs 3600 seconds: at 3590 it is still going, at 3601 it is done.
    Skip(3590);
    EXPECT_FALSE(TimerAt(kHere).IsFinished);
    Skip(11);
    ASSERT_TRUE(TimerAt(kHere).IsFinished);

    Finish();
    EXPECT_EQ(Count("berry_1"), 2);
    EXPECT_EQ(Count("flower_1"), 1);
    EXPECT_EQ(LevelHere(), 1);
    EXPECT_EQ(RewardsAt(kHere), "");
    // The next level is set up but not started. It has its own time and price, 100 seconds and 6
    // energy.
    EXPECT_FALSE(TimerAt(kHere).IsFinished);
    EXPECT_EQ(TimerAt(kHere).TotalTime, 100);
    EXPECT_EQ(Listed(At(kHere)->Get<IHasResourcesCost>().RequiredResources), "MainEnergy 6");
}

TEST_F(Sources, TwoHoursAwayFinishOneAndItsRecordSaysSo) {
    Put("tree_pine_1_1");
    Start();
    int index = At(kHere)->Index;
    // The list of running timers refers to the source by its index, which therefore has to be the
    // same after loading.
    ASSERT_EQ(Get<IGameStateLoader>().LevelData()->Updatables.size(), 1u);
    EXPECT_EQ(Get<IGameStateLoader>().LevelData()->Updatables[0].EntityIndex, index);
    EXPECT_EQ(SavedAt(kHere),
              R"(Level=0 TimeLeft=3599 IsActive=true IsFinished=false Rewards="berry_1:2,flower_1:1" )");

    RestartAfter(2 * 3600);
    EXPECT_EQ(At(kHere)->Index, index);
    EXPECT_TRUE(TimerAt(kHere).IsFinished);
    // The rewards were drawn at the start and stored, so loading must bring back the same ones and
    // not draw again.
    EXPECT_EQ(RewardsAt(kHere), "berry_1 2, flower_1 1");
    EXPECT_TRUE(Get<IGameStateLoader>().LevelData()->Updatables.empty());
    EXPECT_EQ(SavedAt(kHere), R"(Level=0 TimeLeft=0 IsActive=false IsFinished=true Rewards="berry_1:2,flower_1:1" )");
}

TEST_F(Sources, ARestartAfterEveryStepChangesNothingAndAUsedUpOneStaysGone) {
    Put("tree_pine_1_1");
    for (int level = 0; level < 2; ++level) {
        int energy = Energy();
        Start();
        RestartAfter(10);
        EXPECT_EQ(Energy(), energy - (level == 0 ? 4 : 6));
        // Restarting takes some game time itself, hence the tolerance of 5 seconds.
        EXPECT_NEAR(TimerAt(kHere).TimeLeft, TimerAt(kHere).TotalTime - 10, 5);
        // Long enough for both levels, which take 3600 and 100 seconds.
        Skip(3600);
        RestartAfter(0);
        ASSERT_TRUE(TimerAt(kHere).IsFinished);
        Finish();
        RestartAfter(0);
        EXPECT_EQ(Count("berry_1"), 2 * (level + 1));
    }
    EXPECT_EQ(Count("tree_pine_1_1"), 0);
    // After the second level the source is used up, and the last item of its yield lies on its
    // cell.
    EXPECT_EQ(EntityIdAt(Game, kHere), "flower_1");
}

TEST_F(Sources, ListenersHearOfTheEndAroundTheChangeAndBeforeTheItems) {
    Put("tree_pine_1_1");
    Ripen();
    std::string heard;
    DisposableCollection listeners;
    auto& events = Get<IEventRouter>();
    // Both listeners note the level they find: the first still sees 0, the second already 1. The
    // items are reported after that.
    events.Get<BeforeProductionFinished>()
        .Subscribe([&](const EntityPtr&) { heard += "before " + std::to_string(LevelHere()); })
        .AddTo(listeners);
    events.Get<AfterProductionFinishedEvent>()
        .Subscribe([&](const EntityPtr&) { heard += ", after " + std::to_string(LevelHere()); })
        .AddTo(listeners);
    events.Get<EntitiesCreatedEvent>().Subscribe([&](const Entities&) { heard += ", items"; }).AddTo(listeners);
    Finish();
    EXPECT_EQ(heard, "before 0, after 1, items");
}

TEST_F(Sources, OnAFullBoardTheRestStaysOnTheSourceAlsoOverARestart) {
    Put("tree_pine_1_1");
    Ripen();
    FillBoard();
    Finish();
    Game.Wait(0.5f);
    EXPECT_TRUE(Player.Sees("toast__notEnoughSpaceBubble"));
    EXPECT_EQ(RewardsAt(kHere), "berry_1 2, flower_1 1");

    // One free cell takes one berry. The source keeps the other items and its level, so the yield
    // isn't finished until the rest has found room.
    FreeCells(1);
    Finish();
    RestartAfter(0);
    EXPECT_EQ(Count("berry_1"), 1);
    EXPECT_EQ(RewardsAt(kHere), "berry_1 1, flower_1 1");
    EXPECT_EQ(LevelHere(), 0);

    FreeCells(2);
    Finish();
    EXPECT_EQ(Count("berry_1"), 2);
    EXPECT_EQ(Count("flower_1"), 1);
    EXPECT_EQ(LevelHere(), 1);
}

TEST_F(Sources, TheLastItemTakesTheSourcesCellOnlyWhenAllOthersFit) {
    Put("tree_oak_1_1");
    Ripen();
    // One free cell for three items: a berry goes there and two items remain. The oak's own cell
    // isn't offered, as one item would still be left over.
    FillBoard(1);
    Finish();
    EXPECT_EQ(EntityIdAt(Game, kHere), "tree_oak_1_1");
    EXPECT_EQ(RewardsAt(kHere), "berry_1 1, flower_1 1");

    // Now one more free cell is enough for two items: the berry takes it, and the flower takes the
    // place of the used-up oak.
    FreeCells(1);
    Finish();
    EXPECT_EQ(EntityIdAt(Game, kHere), "flower_1");
    EXPECT_EQ(Count("berry_1"), 2);
}

TEST_F(Sources, WithoutEnergyNothingStartsAndFreeEnergyCostsNothing) {
    Put("tree_pine_1_1");
    // A start costs 4, so 3 are not enough. Nothing is taken and no rewards are drawn.
    SetCurrency(Game, "MainEnergy", 3);
    Start();
    EXPECT_FALSE(TimerAt(kHere).IsActive);
    EXPECT_EQ(RewardsAt(kHere), "");

    Get<IEnergyService>().AddFreeEnergy(std::array{MapLevelType::Main}, 600);
    Start();
    EXPECT_TRUE(TimerAt(kHere).IsActive);
    EXPECT_EQ(Energy(), 3);
}

TEST_F(Sources, ItemsOnTheBoardPayBeforeTheWallet) {
    Put("altar_stone_1_1");
    Put("wand_1", kThere);
    // Items count everywhere, also in locked areas.
    ASSERT_EQ(std::ranges::count(State().Entities, "wand_1", &GameEntity::Id), 3);
    // The price is 5. Three on the board and 1 in the wallet make 4, which is one short.
    SetCurrency(Game, "wand_1", 1);
    Start();
    EXPECT_FALSE(TimerAt(kHere).IsActive);

    // Now there are 3 + 4 = 7. The three on the board go first and the wallet pays the other 2,
    // which leaves 2.
    SetCurrency(Game, "wand_1", 4);
    Start();
    EXPECT_TRUE(TimerAt(kHere).IsActive);
    EXPECT_EQ(std::ranges::count(State().Entities, "wand_1", &GameEntity::Id), 0);
    EXPECT_EQ(Held("wand_1"), 2);
}

TEST_F(Sources, AProductSourceGrowsByItselfUntilItsLastLevel) {
    Put("field");
    // The field can be harvested as soon as it is put down. Two free cells take the berries, and
    // the flower waits.
    FillBoard(2);
    Finish();
    EXPECT_EQ(RewardsAt(kHere), "flower_1 1");
    FreeCells(20);
    Finish();
    EXPECT_EQ(Count("berry_1"), 2);  // no new draw for the rest
    // The next level starts without a call to Start and without energy, once the harvest is
    // complete.
    EXPECT_TRUE(TimerAt(kHere).IsActive);
    EXPECT_EQ(TimerAt(kHere).TotalTime, 20);

    Skip(21);
    Finish();
    EXPECT_FALSE(TimerAt(kHere).IsActive);
    EXPECT_EQ(Energy(), 40);
    // The last level has to be started by hand and costs 3 energy. Its harvest is the third with 2
    // berries, and the field is gone after it.
    Start();
    EXPECT_EQ(Energy(), 37);
    Skip(31);
    Finish();
    EXPECT_EQ(Count("field"), 0);
    EXPECT_EQ(Count("berry_1"), 6);
}

TEST_F(Sources, AGeneratorUsesUpItsChargesRestsForFreeAndEarnsARank) {
    Put("well_wish_1");
    // Looks the component up on each use, since a restart replaces the entity. The return type
    // keeps it a reference and not a copy.
    auto generator = [this]() -> auto& { return At(kHere)->Get<SourceGeneratorComponent>(); };
    for (int cycle = 0; cycle < 2; ++cycle) {
        for (int charge = 0; charge < 4; ++charge) {
            ASSERT_FALSE(generator().IsOnTimeout);
            Ripen();
            Finish();
        }
        if (cycle == 1) RestartAfter(0);
        ASSERT_TRUE(generator().IsOnTimeout);
        EXPECT_EQ(TimerAt(kHere).TotalTime, 60);
        int energy = Energy();
        // A start during the rest must not take energy.
        Start();
        EXPECT_EQ(Energy(), energy);
        Skip(30);
        EXPECT_TRUE(generator().IsOnTimeout);
        // The rest takes 60 seconds and 30 have passed. The first round ends it in play, the
        // second while the game is closed.
        cycle == 0 ? Skip(31) : RestartAfter(31);
        EXPECT_EQ(LevelHere(), 0);
        EXPECT_EQ(RewardsAt(kHere), "");
    }
    // Two rounds of four charges with 2 flowers each make 16. The second round also earns the
    // rank, which raises the charges from 4 to 5.
    EXPECT_EQ(Count("flower_1"), 16);
    EXPECT_EQ(generator().Rank, 1);
    EXPECT_EQ(generator().MaxLevel, 5);
}

TEST_F(Sources, AChargeThatFitsInPartIsNotUsedUp) {
    Put("well_wish_1");
    Ripen();
    FillBoard(1);
    Finish();
    // A charge gives 2 flowers and one found room. Level and event wait until the second has been
    // dropped as well.
    EXPECT_EQ(RewardsAt(kHere), "flower_1 1");
    EXPECT_EQ(LevelHere(), 0);
    EXPECT_TRUE(EventsOf(Game, "generator_used").empty());

    FreeCells(1);
    Finish();
    EXPECT_EQ(LevelHere(), 1);
    EXPECT_EQ(EventsOf(Game, "generator_used").size(), 1u);
}

TEST_F(Sources, AFingerThatBouncesPaysOnceAndCollectsOnce) {
    auto tapTwice = [this](std::string_view name) {
        // The place is looked up once, because the first tap may already have removed the button.
        // The second tap then hits whatever is there now.
        engine::Vector2 point = Player.Find(name);
        Player.Tap(point);
        Player.Tap(point);
        Game.Wait(0.6f);
    };
    Put("tree_pine_1_1");
    Player.TapCell(kHere);
    Game.Wait(0.6f);
    tapTwice("Use");
    EXPECT_EQ(Energy(), 36);
    EXPECT_EQ(State().Updatables().size(), 1u);

    Skip(3601);
    Game.Wait(0.6f);
    // The second tap meets a source that has moved on to its next level. It must neither collect
    // again nor complain about missing space.
    tapTwice("Ready/Body");
    EXPECT_EQ(Count("berry_1"), 2);
    EXPECT_EQ(LevelHere(), 1);
    EXPECT_FALSE(Player.Sees("toast__notEnoughSpaceBubble"));
}

TEST_F(Sources, WhatCannotProduceIsReported) {
    Start({5, 7});
    EXPECT_TRUE(TakeError("There is no entity at 5:7"));
    Put("berry_1");
    Finish();
    EXPECT_TRUE(TakeError("No processor for entity type Collectable"));
}

TEST_F(Sources, ARestartGivesATemporaryOneNoLifetimeBack) {
    Put("tree_brief_1_1");
    Skip(500);
    SetCurrency(Game, "Soft", 1);  // for a save
    RestartAfter(0);
    // 500 of 600 seconds were used up before the save, so about 100 must be left and not the full
    // time.
    EXPECT_NEAR(At(kHere)->Get<TemporaryEntityComponent>().TimeLeft.TotalSeconds(), 100, 5);
}

}  // namespace
}  // namespace game
