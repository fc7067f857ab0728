#include "features/buildings/workers/views/worker_view.h"
#include "simulation/components/component_interfaces.h"
#include "simulation/requests/view_requests.h"
#include "simulation/views/game_entity_view.h"
#include "support/entity_game_fixture.h"

namespace game {
namespace {

class WorkerFigures : public EntityGameTest {
protected:
    EntityPtr ShownBush() {
        engine::Vector2Int cell = FreeCell();
        return Processor().Create("bush_berry_1_1", cell.X, cell.Y).WithView(InstantSpawnMethod{}).Build();
    }
};

TEST_F(WorkerFigures, AFigureComesAndGoesByRequest) {
    EntityPtr bush = ShownBush(), finished = ShownBush();
    finished->Get<IUpdatableEntity>().IsFinished = true;
    State().WorkersToSpawn = {{bush, 1}, {finished, 1}};
    Game.Frames(1);
    ASSERT_EQ(State().WorkerViews.size(), 1u);
    engine::Ref<WorkerView> figure = State().WorkerViews[0];
    EXPECT_EQ(figure->EntityView, bush->View);

    State().WorkersToRemove = {{finished->View}, {bush->View}};
    Game.Wait(3);
    EXPECT_TRUE(State().WorkerViews.empty());
    EXPECT_FALSE(figure);
}

TEST_F(WorkerFigures, AFigureWhoseEntityIsDestroyedIsForgotten) {
    EntityPtr bush = ShownBush();
    State().WorkersToSpawn = {{bush, 1}};
    Game.Frames(1);
    State().WorkersToRemove = {{bush->View}};
    Processor().Destroy(bush).WithView(InstantDestroyMethod{}).Destroy();
    Game.Frames(1);
    EXPECT_TRUE(State().WorkerViews.empty());
}

}  // namespace
}  // namespace game
