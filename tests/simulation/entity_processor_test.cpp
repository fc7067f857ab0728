/*
 * Follows entities through creation, destruction, expiry and saving. Create starts a chain that
 * collects the view, the analytics and a follow-up step, and Build carries it out; Destroy starts
 * a similar chain for the way out. The tests read the lists of the game state directly, because
 * the processor leaves its view requests and dirty marks there. The last test also takes the state
 * through a save, two hours of clock time and a restart.
 */
#include "map/grid/map_exception.h"
#include "save/game_state/i_game_state_loader.h"
#include "save/game_state/persistent_game_state_data.h"
#include "simulation/components/timer_components.h"
#include "simulation/requests/view_requests.h"
#include "simulation/systems/temporary_entities_system.h"
#include "simulation/workers/worker_group.h"
#include "support/entity_game_fixture.h"

namespace game {
namespace {

class EntityRoad : public EntityGameTest {
protected:
    // emplace_back returns the new element, so one and the same worker is stored in the list and
    // bound to the entity.
    void Assign(std::vector<std::shared_ptr<Worker>>& list, const EntityPtr& entity) {
        State().WorkerGroup->AssignWorker(list.emplace_back(std::make_shared<Worker>()), entity);
    }
    EntityPtr EntityOn(engine::Vector2Int cell) { return Get<IEntityMap>().GetEntityOnCell(cell); }
};

TEST_F(EntityRoad, ANewEntityIsEverywhereBeforeItsFollowUpRuns) {
    engine::Vector2Int cell = FreeCell();
    size_t reports = EventsOf(Game, "item_flow").size();
    // The follow-up stores here what the map holds on the cell while Build is running. It can
    // equal the built entity only if the map was filled before the follow-up ran.
    EntityPtr seen;
    EntityPtr entity = Processor()
                           .Create("berry_1", cell.X, cell.Y)
                           .WithView(AppearSpawnMethod{})
                           .WithAnalytics("gift")
                           .WithProcess([&](const EntityPtr&) { seen = EntityOn(cell); })
                           .Build();
    EXPECT_EQ(seen, entity);
    EXPECT_EQ(State().ViewsToSpawn.back().Entity, entity);
    EXPECT_EQ(State().DirtyStates.List().back().Entity, entity);
    EXPECT_EQ(EventsOf(Game, "item_flow").size(), reports + 1);
}

TEST_F(EntityRoad, ATakenOriginIsRefusedAndTheNextCreationGoesOn) {
    EntityPtr first = Put("berry_1");
    size_t count = State().Entities.size();
    // The exception leaves this creation unfinished in the processor. The next Create finds it,
    // logs it and carries on, as the second message below shows.
    EXPECT_THROW(Processor().Create("berry_2", first->X(), first->Y()).Build(), MapException);
    EXPECT_EQ(State().Entities.size(), count);
    EXPECT_TRUE(Game.HasLogged("Created entities command: cant add berry_2 at"));

    // The refused entity has used up an index: if the first one has 10, berry_2 took 11 and
    // berry_3 gets 12.
    EXPECT_EQ(Put("berry_3")->Index, first->Index + 2);
    EXPECT_TRUE(Game.HasLogged("Previous entity creation wasn't finished berry_2["));
    Game.Errors.clear();
}

TEST_F(EntityRoad, ADestroyedEntityLetsAllItsWorkersGo) {
    EntityPtr bush = Put("bush_berry_1_1");
    // The bush gets two workers of the worker group and two in the list of updatables, and
    // destroying it must release both kinds.
    for (int i = 0; i < 2; ++i) {
        Assign(State().WorkerGroup->Workers, bush);
        Assign(State().Updatables(), bush);
    }
    Processor().Destroy(bush).WithView(InstantDestroyMethod{}).Destroy();
    EXPECT_EQ(State().WorkerGroup->FreeWorkerCount(), State().WorkerGroup->TotalWorkerCount());
    EXPECT_TRUE(State().Updatables().empty());
    EXPECT_TRUE(State().ViewsToRemove.empty()) << "it had no view";
    EXPECT_FALSE(EntityOn(bush->Position()));
}

TEST_F(EntityRoad, ATemporaryEntityGoesOnceItsTimeIsBelowZero) {
    EntityPtr tent = Put("tent"), stage = Put("stage");
    auto& system = Get<TemporaryEntitiesSystem>();
    // After exactly one second the tent is still there; the 0.002 seconds that follow take its
    // time below zero.
    system.DoUpdate(1);
    EXPECT_TRUE(IsInLevel(tent));
    system.DoUpdate(0.002f);
    EXPECT_FALSE(IsInLevel(tent));
    EXPECT_TRUE(IsInLevel(stage)) << "it follows an event, and none runs";
}

TEST_F(EntityRoad, TwoHoursAwayFinishATimerAndWhatWasDestroyedStaysGone) {
    EntityPtr bush = Put("bush_berry_1_1"), berry = Put("berry_1");
    // The dirty flag makes the next frame save. The berry is therefore in the first save and
    // destroyed after it, so the second save has to take it out again.
    State().IsDirty = true;
    Game.Frames(1);
    Assign(State().Updatables(), bush);
    Processor().Destroy(berry).Destroy();
    State().IsDirty = true;
    Game.Frames(1);
    size_t count = State().Entities.size();
    EXPECT_EQ(Get<IGameStateLoader>().LevelData()->Updatables.at(0).EntityIndex, bush->Index);

    Game.Quit();
    // The clock moves between Quit and Restart, so the two hours reach the bush as time away and
    // not as played frames.
    Game.Clock.Move(engine::TimeSpan::FromHours(2));
    Game.Restart();
    Game.Frames(2);
    EntityPtr loaded = EntityOn(bush->Position());
    ASSERT_TRUE(loaded);
    EXPECT_EQ(loaded->Index, bush->Index);
    EXPECT_TRUE(loaded->Get<IUpdatableEntity>().IsFinished);
    EXPECT_FALSE(EntityOn(berry->Position()));
    const PersistentGameStateData& saved = *Get<IGameStateLoader>().LevelData();
    EXPECT_TRUE(saved.Updatables.empty());
    EXPECT_EQ(saved.Entities.size(), count);
}

}  // namespace
}  // namespace game
