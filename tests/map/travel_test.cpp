/*
 * Sends the player between levels through the loading queue and checks what arrives: the loaded
 * ids, the current level, the analytics events and the board. The fixture records each loaded
 * level in a list, while an extra init service can be made to fail a chosen number of times. That
 * covers the normal trip, the trip that falls back to the old level, and the one where even the
 * way back fails.
 */
#include "engine/strings/strings.h"
#include "engine/tasks/wait.h"
#include "framework/disposables/disposable_collection.h"
#include "framework/events/catalogue/map_events.h"
#include "framework/events/i_event_router.h"
#include "map/levels/i_map_loading_queue_service.h"
#include "save/sections/map_level_data_provider.h"
#include "simulation/game_state.h"
#include "simulation/rewards/reward_object.h"
#include "startup/application_entry.h"
#include "startup/base_init_service.h"
#include "support/game_fixture.h"

namespace game {
namespace {

using namespace engine;

// Runs as the last init service. It is slow, and fails as often as it is told to.
class BrokenInitializer final : public BaseInitService {
public:
    using BaseInitService::BaseInitService;
    int Failures = 0;

    Task<> Init() override {
        co_await NextFrame();
        // The counter goes down on every run, so with 2 the first two loads fail and the third
        // succeeds. It moves on below zero, where nothing fails any more.
        if (Failures-- > 0) throw std::runtime_error("out of order");
    }
};

class Travel : public GameTest {
protected:
    void SetUp() override {
        GameTest::SetUp();
        // The first start gets a second to finish before the subscription, so its own load isn't
        // in the list.
        Game.Wait(1);
        Get<IEventRouter>()
            .Get<LevelLoadedEvent>()
            .Subscribe([this](const std::string& id) { Loaded.push_back(id); })
            .AddTo(_subscriptions);
    }
    void Go(std::initializer_list<std::string> levelIds) {
        // The requests are queued without waiting for one another, so the queue sees them
        // together. The two seconds afterwards are for all of them.
        for (const std::string& id : levelIds) Get<IMapLoadingQueueService>().Load(id).Forget();
        Game.Wait(2);
    }
    std::string Map() { return Get<MapLevelDataProvider>().Data->LevelId; }

    using Ids = std::vector<std::string>;
    Ids Loaded;

private:
    DisposableCollection _subscriptions;
};

TEST_F(Travel, RequestsAreLoadedInOrderAndNoneTwiceInARow) {
    Go({"MainLevel"});
    EXPECT_EQ(Loaded, Ids());
    EXPECT_EQ(EventsOf(Game, "map_action"), Ids());

    // The second ZooLevel directly follows the first and is dropped, so three requests make two
    // trips.
    Go({"ZooLevel", "ZooLevel", "MainLevel"});
    EXPECT_EQ(Loaded, (Ids{"ZooLevel", "MainLevel"}));
    EXPECT_EQ(EventsOf(Game, "map_action").size(), 2u);
    EXPECT_FALSE(Player.Sees("Travel"));

    Get<IMapLoadingQueueService>().Run().Forget();
    EXPECT_EQ(std::exchange(Game.Errors, {}), Ids{"map queue is empty"});
}

TEST_F(Travel, TheLevelChangesOnlyOnceTheScreenCoversIt) {
    Get<IMapLoadingQueueService>().Load("ZooLevel").Forget();
    // Looks twice within one trip: after 0.15 seconds the old level must still be there, and after
    // 0.3 seconds the new one.
    Game.Wait(0.15f);
    EXPECT_EQ(Map(), "MainLevel");
    Game.Wait(0.15f);
    EXPECT_EQ(Map(), "ZooLevel");
}

TEST_F(Travel, ALevelThatFailsToLoadBringsThePlayerBackAndKeepsItsGifts) {
    RewardObject gift;
    gift.Rewards = {{"chest_1", 1}};
    Get<MapLevelDataProvider>().AddRewardObjectToCreate("ZooLevel", gift);
    Player.DragCell({8, 5}, {5, 6});
    std::string board = DescribeBoard(Game);
    // Being constructed with the application entry is all it takes to join the init services. It
    // lives on the stack, so it also takes part in the later trip.
    BrokenInitializer broken(Get<ApplicationEntry>());
    broken.Failures = 1;

    Go({"ZooLevel", "ZooLevel"});
    EXPECT_TRUE(Contains(Join(std::exchange(Game.Errors, {}), "\n"), "the travel to ZooLevel"));
    // The only failure is used up on ZooLevel, so the way back succeeds and is the only load
    // reported. The second request for ZooLevel isn't tried again.
    EXPECT_EQ(Loaded, Ids{"MainLevel"});
    EXPECT_EQ(DescribeBoard(Game), board);
    EXPECT_FALSE(Player.Sees("Travel"));
    EXPECT_TRUE(Player.Reads("We couldn't set sail"));
    EXPECT_EQ(EventsOf(Game, "map_action"), Ids());

    Go({"ZooLevel"});
    EXPECT_EQ(Map(), "ZooLevel");
    // The gift was stored for ZooLevel before the failed trip and must arrive exactly once on the
    // good one.
    EXPECT_EQ(Get<GameState>().RewardObjects.size(), 1u);
}

TEST_F(Travel, AnUnknownLevelLeavesASaveThatLoads) {
    std::string board = DescribeBoard(Game);
    Go({"Nowhere"});
    EXPECT_FALSE(std::exchange(Game.Errors, {}).empty());
    EXPECT_EQ(Map(), "MainLevel");
    Game.Restart();
    EXPECT_EQ(DescribeBoard(Game), board);
}

TEST_F(Travel, WhenTheWayBackFailsTooTheScreenSaysSoAndTheSaveIsWhole) {
    Player.DragCell({8, 5}, {5, 6});
    std::string board = DescribeBoard(Game);
    {
        // The inner block ends the life of this service before the restart. Its two failures are
        // spent on the trip and on the way back.
        BrokenInitializer broken(Get<ApplicationEntry>());
        broken.Failures = 2;
        Go({"ZooLevel"});
    }
    Game.Errors.clear();
    EXPECT_TRUE(Get<ApplicationEntry>().HasLoadingFailed());
    EXPECT_TRUE(Player.Reads("out of order"));
    EXPECT_TRUE(Player.Sees("Quit"));
    Game.Restart();
    EXPECT_EQ(Map(), "MainLevel");
    EXPECT_EQ(DescribeBoard(Game), board);
}

}  // namespace
}  // namespace game
