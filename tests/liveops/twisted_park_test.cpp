/*
 * Plays the rules of the park through the game's services and reads the outcome from the save
 * data, the wallet and the map, without looking at views. Clearing spends tools on the next area,
 * and healing spends HealingItemsCurrency on land that has been cleared. These two steps feed the
 * rest: event points, daily gifts and the state of the sunflower source. Several tests restart the
 * game midway to compare what was saved with what was played, and look services up again
 * afterwards. Time passes by hand, so the order of clock moves, frames and restarts belongs to the
 * scenario.
 */
#include <map>

#include "board/entities/instant_complete_command.h"
#include "controllers/i_entity_controller.h"
#include "framework/commands/i_commands_processor.h"
#include "framework/events/catalogue/live_ops_events.h"
#include "framework/events/i_event_router.h"
#include "liveops/framework/i_live_opses_service.h"
#include "liveops/twisted_park/areas/twisted_progress_commands.h"
#include "liveops/twisted_park/healing/park_healing_commands.h"
#include "liveops/twisted_park/i_twisted_area_service_adapter.h"
#include "liveops/twisted_park/i_twisted_daily_rewards_service.h"
#include "liveops/twisted_park/i_twisted_park_variant_service.h"
#include "map/areas/area.h"
#include "map/grid/level_cell.h"
#include "map/i_entity_map.h"
#include "save/config/entities/source_configs.h"
#include "save/config/world/map_configs.h"
#include "save/sections/map_level_data_provider.h"
#include "save/sections/twisted_park_daily_rewards_data.h"
#include "save/sections/twisted_park_data.h"
#include "save/wallet/i_wallet.h"
#include "simulation/components/producer_components.h"
#include "simulation/entities/game_entity.h"
#include "simulation/game_state.h"
#include "simulation/rewards/reward_object.h"
#include "simulation/workers/worker_group.h"
#include "support/game/house_stage.h"
#include "support/game_fixture.h"

namespace game {
namespace {

using namespace engine;

// At level 14, on the second day of the first park event of 2026.
class TwistedParkTest : public GameTest {
protected:
    // The level goes straight into the save data, so the state is marked dirty and gets a frame
    // before the restart. The restart comes after the clock has moved, so the game starts up with
    // both the level and the date in place.
    void SetUp() override {
        GameTest::SetUp();
        Get<MapLevelDataProvider>().Data->Level = 14;
        State().IsDirty = true;
        Game.Frames(1);
        Game.Clock.Move(TimeSpan::FromDays(5));
        Game.Restart();
    }

    ITwistedAreaServiceAdapter& Areas() { return Get<ITwistedAreaServiceAdapter>(); }
    ParkHealingLiveOpsProcessor& Event() { return *Get<ParkHealingLiveOpsService>().GetActiveProcessor(); }
    GameState& State() { return Get<GameState>(); }
    const TwistedAreasData& Progress() { return Get<TwistedParkDataProvider>().Data->AreasData; }

    // Sets the amounts and doesn't add to them, so leftovers from an earlier area don't pile up.
    void GiveTools(int each) {
        for (const char* tool : {"tool_axe", "tool_rake", "tool_shovel"}) SetCurrency(Game, tool, each);
    }
    // UnlockNextArea reports nothing back. Without enough tools it leaves the areas as they are,
    // which is why the tools are topped up before each call.
    void Clear(int areas) {
        for (int i = 0; i < areas; ++i) {
            GiveTools(6);
            Areas().UnlockNextArea();
        }
    }
    EntityPtr Sunflower() { return Get<IEntityMap>().GetEntityOnCell({22, 9}); }

    // Everything that the player has on the map: on its cells, waiting for a cell, and in reward objects.
    std::map<std::string, int> Belongings() {
        // Entities and reward entries share one count by id. A chest that moves from its cell into
        // a reward object still counts as one, so moving things around doesn't look like a loss.
        std::map<std::string, int> counts;
        for (const EntityPtr& entity : State().Entities) ++counts[entity->Id()];
        for (const auto& object : State().RewardObjects) {
            for (const RewardEntry& reward : object->Rewards) counts[reward.ResourceID] += reward.Amount;
        }
        return counts;
    }
    // Compares with "at least", because time that passes may add things. An id that has vanished
    // reads as 0 from the fresh map and fails.
    void ExpectKept(const std::map<std::string, int>& belongings) {
        for (const auto& [id, count] : belongings) EXPECT_GE(Belongings()[id], count) << id;
    }
};

TEST_F(TwistedParkTest, AreasAreClearedAndHealedInOrder) {
    // With no area cleared there is nothing to heal, and with no tools the unlock below changes
    // nothing.
    EXPECT_FALSE(Areas().TryHealNextArea());
    Areas().UnlockNextArea();
    EXPECT_TRUE(Progress().UnlockedAreasIndices.empty());

    // One of each tool is the exact price of the first area, so the sum of the three amounts must
    // drop to 0.
    GiveTools(1);
    Areas().UnlockNextArea();
    EXPECT_EQ(Progress().UnlockedAreasIndices, std::vector{1001});
    EXPECT_EQ(Held("tool_axe") + Held("tool_rake") + Held("tool_shovel"), 0);
    EXPECT_EQ(EntityIdAt(Game, {20, 7}), "sunlight_1");
    EXPECT_EQ(Sunflower()->Availability(), ObjectAvailability::Available);
    // Clearing 1001 reveals its successor, which is still locked.
    EXPECT_TRUE(Get<IEntityMap>().GetArea(1002)->IsRevealed());

    SetCurrency(Game, "HealingItemsCurrency", 1);
    EXPECT_TRUE(Areas().TryHealNextArea());
    EXPECT_EQ(Held("HealingItemsCurrency"), 0);
    EXPECT_EQ(Progress().HealedAreasIndices, std::vector{1001});
    // The wallet is empty here, so the whole price of the second area shows: 3 items after 1 for
    // the first.
    EXPECT_EQ(Areas().TryGetHealItemsToHealAmount(), 3);

    // Sunlight alone isn't enough for land with bindweed.
    SetCurrency(Game, "HealingItemsCurrency", 30);
    // Area 1002 hasn't been cleared yet. The refusal must come before the payment, so all 30 items
    // stay.
    EXPECT_FALSE(Areas().TryHealNextArea());
    EXPECT_EQ(Held("HealingItemsCurrency"), 30);

    // Adds 1002 to 1004 to the area that is already cleared. Three more heals then make four,
    // which is the whole park.
    Clear(3);
    for (int i = 0; i < 3; ++i) EXPECT_TRUE(Areas().TryHealNextArea());
    EXPECT_TRUE(Areas().IsAllAreasHealed());
    // With nothing left to heal there is no price, and the result is empty rather than 0.
    EXPECT_FALSE(Areas().TryGetHealItemsToHealAmount());
    EXPECT_EQ(Sunflower()->Get<TwistedGeneratorComponent>().Configs.front()->Id, "lv_park_awake");
    Game.Frames(1);
    Game.Restart();
    EXPECT_TRUE(Areas().IsAllAreasHealed());
}

// This is the only case in which land with the player's things is taken away.
TEST_F(TwistedParkTest, NothingIsLostWhenAreasGrowOver) {
    // Area 1001 will be healed and must stay. 1002 and 1003 are cleared but not healed, so they
    // are the ones to be locked again.
    Clear(3);
    SetCurrency(Game, "HealingItemsCurrency", 1);
    Areas().TryHealNextArea();

    // On the last free cells, there are things with a state of their own, which can't be kept in a reward.
    auto& map = Get<IEntityMap>();
    PutEntity(Game, {23, 13}, "berry_4");
    PutHouse(Game, {20, 17}, "house_bakery");
    for (const char* id : {"char_bruno", "bush_berry_1_3", "chest_3", "gen_cocoa", "star_wish", "boost_tea"}) {
        // The cell is optional: when the map is full, the remaining ids of the list are skipped.
        if (auto cell = map.GetClosestEmptyCellIndex({22, 16})) PutEntity(Game, *cell, id);
    }
    while (auto cell = map.GetClosestEmptyCellIndex({22, 16})) PutEntity(Game, *cell, "chest_1");
    // Replaces simple items one at a time until none is found. The search starts afresh on each
    // pass because removing and putting entities changes the list. It ends because chest_1 doesn't
    // match the search itself.
    while (true) {  // nor is there a simple item that could make room
        auto simple = std::ranges::find_if(State().Entities, [](const EntityPtr& entity) {
            return entity->IsAvailable() &&
                   (entity->Type == EntityType::Collectable || entity->Type == EntityType::Stub);
        });
        if (simple == State().Entities.end()) break;
        // The position is copied before the removal, since the entity is gone from the map when
        // the chest is put there.
        Vector2Int cell = (*simple)->Position();
        RemoveEntity(Game, cell);
        PutEntity(Game, cell, "chest_1");
    }
    Game.Frames(2);

    const auto before = Belongings();
    // No frame runs between this call and the comparison. The things must have been moved by the
    // time the call returns, and the counts must match exactly. After the waiting and the restart
    // below, more things are allowed but not fewer.
    Areas().LockUnhealedAreas().Forget();
    EXPECT_EQ(Belongings(), before);
    EXPECT_EQ(Progress().UnlockedAreasIndices, std::vector{1001});
    EXPECT_TRUE(map.GetArea(1001)->IsUnlocked());
    for (int index : {1002, 1003}) {
        EXPECT_FALSE(map.GetArea(index)->IsUnlocked());
        for (const LevelCell* cell : map.GetArea(index)->Cells()) {
            // Locked land may be empty or hold the sunflower. The id in the message is read only
            // on failure, and then the cell does have an entity.
            EXPECT_TRUE(!cell->Entity() || cell->Entity()->Id() == "sunflower_park_1") << cell->Entity()->Id();
        }
    }
    Game.Wait(2);
    Game.Restart();
    ExpectKept(before);

    // All things that were waiting come to the land that is cleared again.
    Clear(2);
    Game.Wait(2);
    // 1001 was never locked, so clearing two areas is enough to have all three again.
    EXPECT_EQ(Progress().UnlockedAreasIndices, (std::vector{1001, 1002, 1003}));
    ExpectKept(before);
}

TEST_F(TwistedParkTest, PointsFillLevelsWhoseRewardsArePaidOnce) {
    ParkHealingLiveOpsProcessor& event = Event();
    // The first two levels cost 30 and 60. Of these 89 points, 30 fill level 0 and 59 remain on
    // level 1, one short of its reward. The next point completes it.
    event.AddProgress(30 + 60 - 1);
    EXPECT_EQ(event.Data().CurrentLevelIndex, 1);
    EXPECT_EQ(event.Data().CurrentProgress, 59);
    EXPECT_FALSE(event.TryClaimReward(1));
    event.AddProgress(1);
    EXPECT_EQ(event.Data().CurrentLevelIndex, 2);

    const int energy = Held("MainEnergy");
    // The reward of level 0 is 15 energy. The second claim is refused, and the flag stays set
    // because level 1 is still unpaid.
    EXPECT_TRUE(event.TryClaimReward(0));
    EXPECT_FALSE(event.TryClaimReward(0));
    EXPECT_EQ(Held("MainEnergy"), energy + 15);
    EXPECT_TRUE(event.Data().HasUnclaimedRewards);

    // The tutorial pays the remaining rewards at the end. It may ask for them several times, but they are paid once.
    auto& commands = Get<ICommandsProcessor>();
    for (int i = 0; i < 2; ++i) commands.Execute(CollectLiveOpsRewardsCommand{}).Forget();
    // Counted with Belongings, so the box may lie on the map or still wait in a reward object.
    EXPECT_EQ(Belongings()["sunbox_1"], 1);
    EXPECT_FALSE(event.Data().HasUnclaimedRewards);

    // The last level keeps its points. Additional points are lost.
    event.AddProgress(100'000);
    // The index stops at the last level instead of moving past it, and the progress stops at that
    // level's 600 points. Its reward stays ready to be claimed.
    EXPECT_EQ(event.Data().CurrentLevelIndex, 8);
    EXPECT_EQ(event.Data().CurrentProgress, 600);
    event.AddProgress(5);
    EXPECT_EQ(event.Data().CurrentProgress, 600);
    EXPECT_EQ(event.RuntimeData()->LevelsStates.back(), RewardState::Ready);
}

TEST_F(TwistedParkTest, HealingItemsEarnPointsWhenTheyComeIntoPlay) {
    // The berry is the counterexample: an entity that comes into play without earning points.
    PutEntity(Game, {6, 6}, "berry_1");
    EXPECT_EQ(Event().Data().CurrentProgress, 0);
    Clear(1);  // opens three glints and a sun drop; the box can't be opened yet
    EXPECT_EQ(Event().Data().CurrentProgress, 6);
}

TEST_F(TwistedParkTest, EachDayHasOneGift) {
    auto& daily = Get<ITwistedDailyRewardsService>();
    EXPECT_FALSE(daily.CanCollectReward());
    // An index that belongs to no area gives an empty list, not an error.
    EXPECT_TRUE(daily.GetRewards(77).empty());
    Clear(2);
    // Four items pay for exactly two heals, 1 for the first area and 3 for the second.
    SetCurrency(Game, "HealingItemsCurrency", 4);
    Areas().TryHealNextArea();
    EXPECT_EQ(daily.GetRewards(1001).size(), 1u);
    Areas().TryHealNextArea();
    ASSERT_TRUE(daily.CanCollectReward());

    const int coins = Held("Soft");
    // The task is kept but not awaited. The coins must be booked and the gift closed at once,
    // before a frame runs.
    Task<RewardEntries> taken = daily.TakeRewards();
    EXPECT_EQ(Held("Soft"), coins + 60);
    EXPECT_FALSE(daily.CanCollectReward());
    Game.Frames(1);
    const auto& saved = *Get<TwistedParkDailyRewardsDataProvider>().Data;
    ASSERT_EQ(saved.AreaRewards.size(), 1u);  // that of the first area is out of date
    EXPECT_EQ(saved.AreaRewards.front().AreaIndex, 1002);

    Game.Restart();
    Game.Frames(2);
    EXPECT_FALSE(Get<ITwistedDailyRewardsService>().CanCollectReward());
    // Moves add up and may be negative. The service is fetched on each call because the one from
    // before the restart is no longer the current one.
    auto canCollectAfter = [this](double days) {
        Game.Clock.Move(TimeSpan::FromDays(days));
        Game.Frames(2);
        return Get<ITwistedDailyRewardsService>().CanCollectReward();
    };
    EXPECT_TRUE(canCollectAfter(1));

    // A clock that was far ahead before doesn't delay the next reward.
    EXPECT_TRUE(canCollectAfter(60));
    // The gift is taken on day 61, counted from the first one. Going back to day 1 offers nothing
    // yet, but day 2.1 does, although the saved time still lies far in the future.
    Get<ITwistedDailyRewardsService>().TakeRewards().Forget();
    EXPECT_FALSE(canCollectAfter(-60));
    EXPECT_TRUE(canCollectAfter(1.1));
}

TEST_F(TwistedParkTest, TheSourceGivesSixTimesAndThenRests) {
    Clear(1);
    Game.Wait(2);
    auto& controller = Get<IEntityController>();
    EntityPtr sunflower = Sunflower();
    const auto& source = sunflower->Get<TwistedGeneratorComponent>();
    auto& timer = sunflower->Get<IUpdatableEntity>();
    const int energy = Held("MainEnergy");
    // CurrentLevel counts finished uses, 0 to 5 at the start of a round. A round must be finished
    // by hand after its timer has ended, or the next one couldn't start from the expected level.
    for (int use = 0; use < 6; ++use) {
        EXPECT_EQ(source.CurrentLevel, use);
        controller.StartProducing(sunflower->X(), sunflower->Y()).Forget();
        Game.Wait(4);
        ASSERT_TRUE(timer.IsFinished);
        controller.FinishSourceGenerator(sunflower->X(), sunflower->Y()).Forget();
    }
    // Six uses at 4 energy each make 24. The tolerance of 1 covers the energy that returns with
    // time.
    EXPECT_NEAR(Held("MainEnergy"), energy - 6 * 4, 1);  // some comes back meanwhile
    EXPECT_TRUE(source.IsOnTimeout);
    EXPECT_TRUE(timer.IsActive);  // by itself, and without a worker
    EXPECT_EQ(State().WorkerGroup->FreeWorkerCount(), State().WorkerGroup->TotalWorkerCount());

    // Each reload that is bought makes the next one more expensive.
    SetCurrency(Game, "Hard", 5);
    // The wallet holds exactly the 5 that this reload costs. The command works on the same timer
    // that the rounds used.
    InstantCompleteCommand buy{&timer, {}, {"Hard"}, {5}};
    Get<ICommandsProcessor>().Execute(std::move(buy)).Forget();
    Game.Frames(3);
    EXPECT_FALSE(source.IsOnTimeout);
    EXPECT_EQ(source.CurrentLevel, 0);
    EXPECT_EQ(source.ReloadLevel, 1);
}

TEST_F(TwistedParkTest, TheVariantFollowsTheEvents) {
    auto& variants = Get<ITwistedParkVariantService>();
    EXPECT_EQ(variants.GeneratorVariantId(), "park_source_dew");
    auto& source = Sunflower()->Get<TwistedGeneratorComponent>();
    // The value 3 serves as a marker: it survives as long as the source stays as it is and falls
    // to 0 when the source is set up anew.
    source.CurrentLevel = 3;
    auto& events = Get<IEventRouter>();
    events.Trigger<LiveOpsActivatedEvent>(std::string("park_dew"));
    EXPECT_EQ(source.CurrentLevel, 3);
    // A different event changes the preset and resets the source, while the repeated park_dew
    // above left the marker alone.
    events.Trigger<LiveOpsActivatedEvent>(std::string("park_dusk"));
    EXPECT_EQ(variants.EntityPreset(), "park_dusk");
    EXPECT_EQ(source.CurrentLevel, 0);

    source.CurrentLevel = 3;
    Game.Clock.Move(TimeSpan::FromDays(8));
    // The preset reads park_dusk before and after this event, yet the marker is reset. The preset
    // alone therefore doesn't tell whether the source has changed.
    events.Trigger<LiveOpsDeactivatedEvent>(std::string("park_dew"));
    EXPECT_EQ(variants.EntityPreset(), "park_dusk");
    EXPECT_EQ(source.CurrentLevel, 0);
}

TEST_F(TwistedParkTest, AVariantThatIsNoMoreGivesWayToTheNext) {
    // Plants an id in the save that the game doesn't offer. It has to be saved before the restart,
    // because the variant is settled again when the game starts.
    Get<TwistedParkDataProvider>().Data->VariantData.VariantId = "park_variant_fog";
    Get<GameState>().IsDirty = true;
    Game.Frames(2);
    Game.Restart();
    EXPECT_EQ(Get<ITwistedParkVariantService>().GeneratorVariantId(), "park_source_dew");
}

}  // namespace
}  // namespace game
