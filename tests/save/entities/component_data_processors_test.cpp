/*
 * Checks how entities are turned into saved parameters and back, and how their components move on
 * when levels are used up or timers end. Entities are made from test configs, saved with
 * Creator.Convert and loaded with Creator.Create. Most tests set a field of a component directly
 * and then let UpdateComponents, a finished timer or a reload work out what depends on it, such as
 * costs, rewards and the time left. The order matters: a changed field shows its effect only after
 * one of these steps.
 */
#include "framework/events/catalogue/board_events.h"
#include "framework/events/catalogue/building_events.h"
#include "save/config/world/reward_configs.h"
#include "save/entities/serialization_utils.h"
#include "simulation/components/building_components.h"
#include "simulation/components/collection_components.h"
#include "simulation/components/producer_components.h"
#include "simulation/components/timer_components.h"
#include "support/engine_fixture.h"
#include "support/entity_kinds.h"
#include "support/entity_world.h"

namespace game {
namespace {

using engine::Json;

// Gives each test a world with the additional entity kinds and an emptied log, plus shortcuts that
// bring an entity to the end of its levels or of its timer without playing through them.
class EntityData : public EngineTest, protected EntityWorld {
protected:
    EntityData() : EntityWorld(kMoreEntityKinds) { Log.Take(); }

    // Does to an entity what the release of its worker does.
    void RunOut(const EntityPtr& entity) {
        // What AddUpdatable returns goes straight to the worker group, so a test needs no worker
        // of its own. The update comes before the finish, as both may change the components.
        State.WorkerGroup->ReleaseWorker(AddUpdatable(entity));
        Creator.UpdateComponents(*entity);
        Creator.FinishUpdatable(*entity);
    }
    // Levels count from 0, so a current level equal to MaxLevel means that none is left. The
    // update then starts whatever the component does at its end, such as a rest.
    void UseUp(const EntityPtr& entity) {
        entity->Get<IHasLevel>().CurrentLevel = entity->Get<IHasLevel>().MaxLevel;
        Creator.UpdateComponents(*entity);
    }
    // All subscriptions share the counter Raised, so a test should count one kind of event. It
    // must subscribe before the step that raises it, which can be the creation of the entity.
    template <class Event>
    void Count() {
        Events.Get<Event>().Subscribe([this](const EntityPtr&) { ++Raised; }).AddTo(Subscriptions);
    }
    // Gives the costs as "id:amount" pairs joined by commas, in the order of the list.
    static std::string Costs(const EntityPtr& entity) {
        return RewardEntriesEncode(entity->Get<IHasResourcesCost>().RequiredResources);
    }
    static std::string FirstUnit(const EntityPtr& entity) {
        // An entity without rewards throws here and fails the test instead of reading past the
        // end.
        return entity->Get<IHasWeightedRewards>().PossibleRewards.at(0)->Id;
    }

    int Raised = 0;
    DisposableCollection Subscriptions;
};

// The keys are part of the save's format. Every value differs from that of a new entity, so that a value which isn't
// read is noticed.
TEST_F(EntityData, EveryKindWritesBackWhatItHasRead) {
    // The timer has to be active: an idle one is set from the config on loading, and the 2 would
    // be lost.
    const std::string timer = R"("TimeLeft":2,"IsActive":true,"IsFinished":false)";
    const std::string rewards = R"("Rewards":"Soft:5,Hard:1")";
    // Parameters are saved as a list, so the order of the members counts too: a processor that
    // writes the same keys in another order fails the comparison.
    const std::pair<const char*, std::string> kinds[] = {
        {"berry_1", ""},
        {"joker", ""},
        {"stub", timer},
        {"super", R"("TimeLeft":42)"},
        {"bush_berry_1_1", R"("Level":3,)" + timer + "," + rewards},
        {"rock_shore_1", R"("Level":4,)" + timer + "," + rewards},
        {"field", R"("Level":1,)" + timer + "," + rewards},
        {"well_wish_1", R"("Level":5,"Rank":1,"RankProgress":2,"IsOnTimeout":true,)" + timer + "," + rewards},
        {"spring", R"("Level":1,"IsOnTimeout":true,"ReloadLevel":1,)" + timer + "," + rewards},
        {"totem",
         R"("Level":0,"ResourcesIDs":["Wands"],"ResourcesCounts":[3],"TimeLeft":0,"IsActive":true,"IsFinished":true,)" +
             rewards},
        {"dynamo", R"("CurrentEnergy":1,"EnergyLeft":2,"TimeFromLastEnergy":3.0,"WaitingForReset":true,)" + timer},
        {"tent", R"("Level":0,"State":2,)" + timer + R"(,"LifetimeLeft":17.0,)" + rewards},
        {"stage", R"("Level":0,"State":3,)" + timer + R"(,"LifetimeLeft":17.0,)" + rewards},
        {"stall", R"("Level":0,"State":2,)" + timer + "," + rewards + R"(,"IsOutdated":true)"},
        {"chest_1", rewards},
        {"crate", rewards},
        {"fixed", R"("Rewards":"Hard:9")"},
        {"choice", rewards + R"(,"AvailableRewards":"Wands:2")"},
        {"selection", R"("Indices":[2,0],"AvailableRewards":"Wands:2",)" + rewards},
        {"character", R"("ProductID":"jam","IsProducing":true,"ProductCount":2,)" + timer},
        {"harbor", R"("IsOpened":true)"},
        {"kiosk", R"("IsBuilt":true,)" + timer},
        {"aviary", R"("Level":0,"IsUpgrading":true,"IsUnlocked":true,"EntityCount":1,"AvailableUsesCount":4,)" + timer +
                       "," + rewards},
        {"house", R"("IsBuilt":true,"IsBuiltRewardReceived":true,"Elements":4,"Rank":0,"RankProgress":3,"EnergyCost":11,
                     "ProductionStartTime":"2024-05-17T08:30:00Z","ProductionSlotCount":2,"GoodsInProgress":"a",
                     "QueuedGoods":["b"],"CompletedGoods":["c"],"NewGoods":["d"],"CurrentLevel":1,"CurrentProgress":5,
                     "VisualProgress":4,"UnlockedGoods":["e","f"],)" +
                      timer + "," + rewards},
    };
    for (const auto& [id, members] : kinds) {
        PersistentGameEntityData saved{.Id = id, .X = 4, .Y = 7, .IsActive = true, .Index = 12};
        const Json object = Json::Parse("{" + members + "}");
        // Each member of the JSON object becomes one key and value entry, as in a real save.
        for (const auto& [key, value] : object.AsObject()) saved.Parameters.push_back({key, value});

        // Compares the whole record, so the id, position, activity and index must come back along
        // with the parameters.
        EXPECT_EQ(engine::ToJson(Creator.Convert(*Creator.Create(saved))), engine::ToJson(saved));
        // The second check starts from a new entity: what it saves must load into an entity that
        // saves the same again.
        EntityPtr fresh = Add(id);
        EXPECT_EQ(Creator.Convert(*Reloaded(fresh)).Parameters, Creator.Convert(*fresh).Parameters) << id;
        // Reading a known kind must not log anything. Taking the log also empties it for the next
        // kind.
        EXPECT_EQ(Log.Take(), "") << id;
    }
}

// One component answers to its own class and to its interfaces with the same address. Its base
// class isn't registered, so code that asks for CollectionByLevelComponent doesn't find the
// derived one. Getting an absent component throws, so optional ones need Has first.
TEST_F(EntityData, AComponentIsFoundByItsClassAndInterfacesButNotByItsBaseClass) {
    EntityPtr rock = Add("rock_shore_1");
    EXPECT_EQ(&rock->Get<IHasRewards>(), &rock->Get<ExtraCollectionByLevelComponent>());
    EXPECT_EQ(&rock->Get<IHasDuration>(), &rock->Get<ResourceSourceComponent>());
    EXPECT_FALSE(rock->Has<CollectionByLevelComponent>());
    EXPECT_THROW(Add("berry_1")->Get<IHasRewards>(), std::out_of_range);
    EXPECT_THROW(rock->Components.Add<ManualUpdatableComponent>(), std::logic_error);
}

// The failed creation takes no index, so the first berry gets 0 and the second 1. Reloading the
// second keeps its 1, which leaves 2 as the next free index.
TEST_F(EntityData, OnlyANewEntityUsesUpAnIndex) {
    EXPECT_THROW(Add("nothing"), std::invalid_argument);
    EXPECT_NE(Log.Take().find("error: Can't create entity with id nothing. Config not found."), std::string::npos);
    Add("berry_1");
    EXPECT_EQ(Reloaded(Add("berry_1", 4, 7))->ToText(), "berry_1[1] [Collectable] at (4:7)");
    EXPECT_EQ(State.EntityIndex, 2);
}

// The idle timer comes back as 3, the time for its level, and forgets the 2.9. The running one
// keeps its own time, cut to 2. A level that is out of range makes the load throw.
TEST_F(EntityData, ATimerIsSavedInWholeSecondsAndOnlyAnIdleOneFollowsTheLevel) {
    EntityPtr bush = Add("bush_berry_1_1");
    auto& timer = bush->Get<IUpdatableEntity>();
    timer.TimeLeft = 2.9f;
    EXPECT_EQ(Reloaded(bush)->Get<IUpdatableEntity>().TimeLeft, 3);
    timer.IsActive = true;
    EXPECT_EQ(Reloaded(bush)->Get<IUpdatableEntity>().TimeLeft, 2);
    bush->Get<IHasLevel>().CurrentLevel = 5;
    EXPECT_THROW(Reloaded(bush), std::out_of_range);
}

// The history pairs the rest time with the rank and progress after it. Rank 0 rises after two
// rests of 60 seconds (0.1, 1.0) and rank 1 after three of 90 (1.1, 1.2, 2.0). Rank 2 is the last:
// it rests for 120 seconds and gathers no more progress.
TEST_F(EntityData, AGeneratorRestsEarnsStarsAndRisesToItsLastRank) {
    EntityPtr well = Add("well_wish_1");
    auto& generator = well->Get<SourceGeneratorComponent>();
    std::string history;
    for (int cycle = 0; cycle < 7; ++cycle) {
        UseUp(well);
        ASSERT_TRUE(generator.IsOnTimeout);
        EXPECT_EQ(Costs(well), "MainEnergy:0");
        // The time must be noted before RunOut, which may raise the rank and sets the timer for
        // the next level.
        history += std::to_string(static_cast<int>(well->Get<IUpdatableEntity>().TimeLeft)) + "s ";
        RunOut(well);
        history += std::to_string(generator.Rank) + "." + std::to_string(generator.RankProgress) + " ";
    }
    EXPECT_EQ(history, "60s 0.1 60s 1.0 90s 1.1 90s 1.2 90s 2.0 120s 2.0 120s 2.0 ");
    EXPECT_EQ(generator.Configs.size(), 6u);
    // With the rest over, the cost is back from 0 to 2 and the timer no longer holds a rest time.
    EXPECT_EQ(Costs(well), "MainEnergy:2");
    EXPECT_EQ(well->Get<IUpdatableEntity>().TimeLeft, 4);

    EntityPtr basket = Add("basket_zoo_1");
    EXPECT_EQ(Costs(basket), "Soft:5");
    UseUp(basket);
    EXPECT_EQ(Costs(basket), "Soft:0");
}

// Two bought reloads in a row leave the level at 1, so it doesn't grow further for this spring,
// and one that wasn't bought sets it back to 0. The rest takes 500 seconds in each case.
TEST_F(EntityData, ATwistedGeneratorCountsOnlyBoughtReloadsInARow) {
    EntityPtr spring = Add("spring");
    auto& generator = spring->Get<TwistedGeneratorComponent>();
    EXPECT_EQ(FirstUnit(spring), "unit_a");
    Park.IsHealed = true;
    for (auto [isBought, reloadLevel] : {std::pair{true, 1}, {true, 1}, {false, 0}}) {
        UseUp(spring);
        EXPECT_EQ(spring->Get<IUpdatableEntity>().TimeLeft, 500);
        // Must be set between UseUp, which starts the rest, and RunOut, which ends it and counts
        // the reload.
        generator.IsReloadInstantCompleted = isBought;
        RunOut(spring);
        EXPECT_EQ(generator.ReloadLevel, reloadLevel);
    }
    EXPECT_EQ(FirstUnit(spring), "unit_b");
    EXPECT_EQ(Costs(spring), "MainEnergy:3");
}

TEST_F(EntityData, ATwistedGeneratorRestsWhenItsNewVariantHasFewerLevels) {
    EntityPtr spring = Add("spring");
    // Level 9 lies beyond the last one, not on it. A check for equality with MaxLevel would miss
    // this and the spring would never rest.
    spring->Get<TwistedGeneratorComponent>().CurrentLevel = 9;
    Creator.UpdateComponents(*spring);
    EXPECT_TRUE(spring->Get<TwistedGeneratorComponent>().IsOnTimeout);
}

// The draw may come in either order, but the sums must be the same. Without adding up, one id
// would appear twice in the text.
TEST_F(EntityData, ARandomGeneratorAddsUpAnItemThatIsDrawnTwice) {
    std::string costs = Costs(Add("totem"));
    EXPECT_TRUE(costs == "Soft:8,Hard:4" || costs == "Hard:4,Soft:8") << costs;
}

// The two IsFinished flags differ. That of the timer says that the product is ripe, although 20
// seconds are left on it for the next growth; that of the source says that its last level has been
// reached.
TEST_F(EntityData, AProductSourceStartsRipeAndIsFinishedAtItsLastLevel) {
    EntityPtr field = Add("field");
    auto& source = field->Get<ProductSourceComponent>();
    EXPECT_TRUE(field->Get<IUpdatableEntity>().IsFinished);
    EXPECT_EQ(field->Get<IUpdatableEntity>().TimeLeft, 20);
    EXPECT_EQ(Costs(field), "Soft:100,Wands:2");
    EXPECT_FALSE(source.IsFinished);
    source.CurrentLevel = 1;
    Creator.UpdateComponents(*field);
    EXPECT_TRUE(source.IsFinished);
    EXPECT_EQ(FirstUnit(field), "unit_b");
}

// Nothing happens when the fourth part is set; loading the house notices it and starts the 50
// second timer. Being built doesn't make it active yet.
TEST_F(EntityData, AHouseIsBuiltByItsFourthPartAndActivatedByItsTimer) {
    Count<HouseActivatedEvent>();
    EntityPtr house = Add("house");
    house->Get<HouseComponent>().ElementCount = 4;
    house = Reloaded(house);
    EXPECT_TRUE(house->Get<HouseComponent>().IsBuilt);
    EXPECT_FALSE(house->IsActive);
    EXPECT_EQ(house->Get<IUpdatableEntity>().TimeLeft, 50);

    RunOut(house);
    // The second end of a timer must not activate the house again, so the event is still counted
    // once.
    RunOut(house);
    EXPECT_EQ(Raised, 1);
    EXPECT_TRUE(Reloaded(house)->IsActive);
    EXPECT_EQ(house->Get<ManufacturingComponent>().ProductionSlotCount, 1);
    EXPECT_EQ(house->Get<IUpdatableEntity>().TimeLeft, 600);
    EXPECT_EQ(house->Get<HouseComponent>().EnergyCost, 7);
}

// Saving and loading must not activate the stub early; only the end of its 30 seconds does, and it
// raises the event.
TEST_F(EntityData, AStubIsInactiveUntilItsTimerHasRun) {
    Count<EntityActivatedEvent>();
    EntityPtr stub = Reloaded(Add("stub"));
    EXPECT_FALSE(stub->IsActive);
    EXPECT_EQ(stub->Get<IUpdatableEntity>().TotalTime, 30);
    RunOut(stub);
    EXPECT_TRUE(stub->IsActive);
    EXPECT_EQ(Raised, 1);
}

TEST_F(EntityData, ACharacterAsksForAProductWhenNewAndAfterEachRest) {
    // Subscribes before the character is created, because the creation already raises the event
    // once.
    Count<CharacterCooldownFinishedEvent>();
    EntityPtr character = Add("character");
    EXPECT_EQ(Raised, 1);
    character->Get<IUpdatableEntity>().IsActive = true;
    Creator.UpdateComponents(*character);
    EXPECT_TRUE(character->Get<CharacterComponent>().IsOnCooldown);
    RunOut(character);
    EXPECT_EQ(Raised, 2);
}

// The reward follows the number of animals, here unit_b for two. A saved -1 is replaced on loading
// by the full number of uses, 9 for this aviary.
TEST_F(EntityData, AnAviaryPaysByItsAnimalsAndReadsMinusOneAsAllUses) {
    EntityPtr aviary = Add("aviary");
    aviary->Get<AviaryComponent>().EntityCount = 2;
    aviary->Get<AviaryComponent>().AvailableUsesCount = -1;
    aviary = Reloaded(aviary);
    EXPECT_EQ(FirstUnit(aviary), "unit_b");
    EXPECT_EQ(aviary->Get<AviaryComponent>().AvailableUsesCount, 9);
}

TEST_F(EntityData, AnUnlimitedLifeThatAClockSetBackHasLengthenedStillLoads) {
    EntityPtr stage = Add("stage");
    EXPECT_TRUE(stage->Get<TemporaryEntityComponent>().LifetimeIsLiveOpsTime);
    // One hour more than the life the stage was created with, as after a clock that was set back.
    // Loading must accept a time left that exceeds the expected whole.
    stage->Get<TemporaryEntityComponent>().TimeLeft += engine::TimeSpan::FromHours(1);
    EXPECT_NO_THROW(Reloaded(stage));
}

}  // namespace
}  // namespace game
