#include "board/entities/entity_lists.h"
#include "economy/commands/add_rewards_command.h"
#include "engine/strings/format.h"
#include "engine/strings/strings.h"
#include "features/progression/quests/quest_service.h"
#include "framework/commands/i_commands_processor.h"
#include "map/i_map.h"
#include "map/levels/i_map_loading_queue_service.h"
#include "save/sections/map_level_data_provider.h"
#include "save/sections/tutorial_data.h"
#include "simulation/entities/game_entity.h"
#include "simulation/game_state.h"
#include "simulation/views/game_entity_view.h"
#include "support/game/board_stage.h"
#include "support/game/casual_player.h"
#include "support/game/house_stage.h"
#include "support/game/map_stage.h"
#include "support/game/tutorial_stage.h"
#include "support/game_fixture.h"
#include "tutorial/assets/tutorial_settings.h"
#include "tutorial/helper/tutorial_helper.h"
#include "tutorial/running/tutorial_catalogue.h"
#include "tutorial/running/tutorial_find_service.h"
#include "tutorial/running/tutorial_service.h"
#include "ui/layers/ui_layer_service.h"
#include "ui/windows/ui_window_base.h"

using namespace engine;
using namespace game;

namespace {

// All tutorials that players get on a map, on a board with everything that they need.
class ShippedTutorialsTest : public testing::Test {
protected:
    explicit ShippedTutorialsTest(bool hasEvents = false)
        : Game{{.DataFolder = Data.Path(), .HasTutorials = true, .HasEvents = hasEvents}} {}

    void SetUp() override {
        Game.Load();
        Get<MapLevelDataProvider>().Data->Level = 13;
        ClearBoard(Game);
        UnlockArea(Game, 3);
        UnlockArea(Game, 7);
        PutHouse(Game, {5, 6}, "house_bakery");
        // the meadow has its own welcome
        Get<TutorialDataProvider>().Data->FinishedTutorials.push_back("T_zoo_arrival");
        PutItems();
        Get<GameState>().IsDirty = true;
        Game.Frames(2);
        Game.Restart();
        Game.Wait(4);
        // Closes Bruno's welcome, which comes only once.
        Player.Tap(Player.Find("Collect"));
        Game.Wait(2);
        Game.Errors.clear();
    }

    template <class T>
    T& Get() {
        return Game.Get<T>();
    }
    std::vector<std::string> TutorialsOf(std::string_view map) {
        std::vector<std::string> ids;
        for (const TutorialRef& tutorial : Get<TutorialCatalogue>().Map(map).Tutorials)
            ids.push_back(tutorial.Info->ID);
        return ids;
    }
    void PutItems() {
        constexpr std::string_view kBeaver = "SuperWorker";
        constexpr std::pair<Vector2Int, std::string_view> kItems[] = {
            {{9, 7}, "char_bruno"}, {{7, 15}, "house_bakery_3"}, {{4, 5}, kBeaver},         {{4, 8}, "SmallSortTool"},
            {{8, 4}, "boost_tea"},  {{9, 4}, "star_wish"},       {{6, 4}, "bush_berry_1_1"}};
        for (const auto& [cell, item] : kItems) {
            if (item == kBeaver && CountOnBoard(Get<GameState>(), item) > 0) continue;  // he may be at work
            if (EntityIdAt(Game, cell) != "none") RemoveEntity(Game, cell);
            PutEntity(Game, cell, item);
        }
        for (const char* currency : {"Corn", "Apple", "Hard", "Soft", "MainEnergy"}) SetCurrency(Game, currency, 50);
    }
    // Starts a tutorial. Provides the items that it needs each time, and goes back to its map.
    void Start(const std::string& id, const std::string& map) {
        if (CurrentMap() != map) Travel(map);
        if (CurrentMap() == "MainLevel") PutItems();
        if (id == "T_decor")
            Get<ICommandsProcessor>()
                .Execute(AddRewardsCommand(RewardEntries{{"decor_windmill_stripes", 1}}, {}))
                .Forget();
        Get<TutorialService>().ResetTutorial(id);
        Get<TutorialService>().StartTutorial(id);
        Game.Wait(1.5f);
    }
    const std::string& CurrentMap() { return Get<MapLevelDataProvider>().Data->LevelId; }
    void Travel(const std::string& map) {
        Get<IMapLoadingQueueService>().Load(map).Forget();
        Game.Wait(3);
        ASSERT_EQ(CurrentMap(), map);
    }
    bool IsFinished(const std::string& id) { return Get<TutorialService>().IsFinished(id); }
    std::string Holds() { return Join(TutorialHolds(Game), " "); }
    // Resets the tutorial and everything that it has opened.
    void Forget(const std::string& id) {
        Get<TutorialService>().ResetTutorial(id);
        Get<GameState>().IsDirty = true;
        Game.Frames(2);
        Game.Restart();
    }
    // Makes the move that the hand shows. False when there is no hand.
    bool Follow() {
        const bool isShown = FollowHand(Game, Player);
        Game.Wait(1.5f);
        return isShown;
    }
    // Disturbs each tutorial after each possible number of moves. It must continue from there, or have ended.
    void DisturbEach(std::string_view map, int leastHeld, const std::function<void()>& disturb) {
        constexpr int kMostMoves = 3;
        const std::string taughtOn = CurrentMap();
        int heldBefore = 0;
        for (const std::string& id : TutorialsOf(map)) {
            for (int moves = 0; moves <= kMostMoves; ++moves) {
                SCOPED_TRACE(Format("{0}, disturbed after {1} moves", id, moves));
                Start(id, taughtOn);
                int made = 0;
                while (made < moves && !IsFinished(id) && Follow()) ++made;
                heldBefore += !Holds().empty();
                disturb();
                if (Get<TutorialService>().ActiveTutorials().empty()) {
                    EXPECT_EQ(Holds(), "");
                }
                Forget(id);
                if (made < moves) break;
            }
        }
        EXPECT_GE(heldBefore, leastHeld);
    }

    TemporaryFolder Data;
    GameRun Game;
    ScriptedPlayer Player{Game};
};

TEST_F(ShippedTutorialsTest, TheCasualPlayerFinishesEach) {
    for (const std::string& id : TutorialsOf("MainLevel")) {
        if (!id.starts_with("T_")) continue;  // an event's, which needs its event
        if (id == "T_basket") continue;       // leaves something on the board until T_energy has led him to it
        Start(id, "MainLevel");
        for (int pause = 0; pause < 3 && !IsFinished(id); ++pause) {
            Game.Wait(4);  // otherwise it doesn't come
            CasualPlayer(Game, Player).Visit(30, [&] { return IsFinished(id); });
        }
        EXPECT_TRUE(IsFinished(id)) << id;
        Game.Wait(3);  // it may have led to another map, or to a new look
        EXPECT_EQ(Holds(), "") << id;
    }
}

// A player who does nothing for half a minute, or stops in the middle of a lesson, is led again until its quest is
// done.
TEST_F(ShippedTutorialsTest, NobodyIsLeftAloneWhileTheQuestOfALessonIsOpen) {
    std::vector<std::string> questIds;
    for (const TutorialRef& tutorial : Get<TutorialCatalogue>().Map("MainLevel").Tutorials) {
        if (const auto* trigger = tutorial.Info->Trigger<QuestLessonTrigger>()) questIds.push_back(trigger->QuestID);
    }
    EXPECT_GE(questIds.size(), 9u);
    for (const std::string& id : questIds) {
        SCOPED_TRACE(id);
        PutItems();
        auto& quests = Get<QuestService>();
        quests.StartQuest(quests.CreateQuest(id, QuestType::Progress));
        for (int visit = 0; visit < 2; ++visit) {
            for (int second = 0, alone = 0; second < 100; ++second) {
                Game.Wait(1);
                alone = Holds().empty() ? alone + 1 : 0;
                ASSERT_LT(alone, 30);
            }
            Follow();
            Player.Tap({20, 700});
        }
        if (QuestPtr quest = quests.GetProgressiveQuest(id)) quests.CompleteQuest(quest);
        Game.Wait(60);
        EXPECT_EQ(Holds().find("hand"), std::string::npos);
        if (Player.Sees("Collect")) Player.Tap(Player.Find("Collect"));  // or its prize is shown again
        Game.Wait(1);
        Game.Restart();
    }
}

TEST_F(ShippedTutorialsTest, EachPointsAgainAfterTheHandsThatHeHasAskedFor) {
    auto hasHand = [this] { return Holds().find("hand") != std::string::npos; };
    int taps = 0, drags = 0;
    for (const std::string& id : TutorialsOf("MainLevel")) {
        SCOPED_TRACE(id);
        Start(id, "MainLevel");
        for (int second = 0; second < 20 && !hasHand(); ++second) Game.Wait(1);
        auto& hands = Get<TutorialHelper>();
        if (hasHand()) {
            ++(hands.FakeView ? drags : taps);
            const EntityPtr asked = Get<IMap>().GetEntityOnCell({9, 7});
            hands.ShowTempWorldMarker(asked->View->Owner(), {}, 0);
            hands.ShowTempDrag(*asked, {9, 5});
            EXPECT_FALSE(hasHand());
            Game.Wait(9);
            EXPECT_TRUE(hasHand());
        }
        Forget(id);
    }
    EXPECT_GE(taps, 8);
    EXPECT_GE(drags, 2);
}

TEST_F(ShippedTutorialsTest, ARestartAtAnyStepLeavesNothingBehind) {
    const auto restart = [this] {
        Game.Restart();
        Game.Wait(1);
    };
    DisturbEach("MainLevel", 20, restart);
    Travel("ZooLevel");
    DisturbEach("ZooLevel", 3, restart);
}

TEST_F(ShippedTutorialsTest, ATravelAtAnyStepLeavesNothingBehind) {
    const auto travel = [this](const char* there, const char* back) {
        Travel(there);
        EXPECT_EQ(Holds(), "");
        Travel(back);
    };
    DisturbEach("MainLevel", 20, [&] { travel("ZooLevel", "MainLevel"); });
    Travel("ZooLevel");
    DisturbEach("ZooLevel", 3, [&] { travel("MainLevel", "ZooLevel"); });
}

// The player may stop at any step of a lesson: he closes everything that is open, and does nothing more.
TEST_F(ShippedTutorialsTest, EachLetsGoOfWhoeverFollowsNoMore) {
    constexpr int kMostSeconds = 90;
    const auto ignore = [this] {
        while (UiWindowBase* window = Get<UILayerService>().TopWindow()) {
            window->Close();
            Game.Wait(1);
        }
        for (int second = 0; second < kMostSeconds && !Holds().empty(); ++second) Game.Wait(1);
        EXPECT_EQ(Holds(), "");
    };
    for (const TutorialRef& asked : Get<TutorialCatalogue>().Map(TutorialSettings::kFindTutorials).Tutorials) {
        for (int moves = 0; moves < 2; ++moves) {
            SCOPED_TRACE(Format("{0}, left after {1} moves", asked.Info->ID, moves));
            Get<ITutorialFindService>().Restart(asked.Info->ID);
            Game.Wait(1.5f);
            EXPECT_NE(Holds(), "");
            if (moves > 0) Follow();
            ignore();
        }
    }
    DisturbEach("MainLevel", 20, ignore);
    Travel("ZooLevel");
    DisturbEach("ZooLevel", 3, ignore);
}

// In the week of an event island.
class IslandTutorialsTest : public ShippedTutorialsTest {
protected:
    IslandTutorialsTest() : ShippedTutorialsTest(true) {}

    void SetUp() override {
        Game.Load();
        Get<MapLevelDataProvider>().Data->Level = 12;
        Get<GameState>().IsDirty = true;
        Game.Frames(1);
        Game.Restart();
        Travel("StableLevel");
    }
};

TEST_F(IslandTutorialsTest, NeitherARestartNorATravelLeavesAnything) {
    DisturbEach("LiveOpsIsland", 3, [this] {
        Game.Restart();
        Game.Wait(1);
        Travel("MainLevel");
        Travel("StableLevel");
    });
}

}  // namespace
