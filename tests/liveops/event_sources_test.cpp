#include "controllers/i_entity_controller.h"
#include "simulation/components/component_interfaces.h"
#include "simulation/entities/game_entity.h"
#include "simulation/game_state.h"
#include "support/game/board_stage.h"
#include "support/game_fixture.h"

using namespace game;

using EventSourcesTest = GameTest;

TEST_F(EventSourcesTest, ACollectionBeforeTheTimerEndsLeavesTheNextUseToBePaid) {
    auto& controller = Get<IEntityController>();
    EntityPtr factory = PutEntity(Game, {6, 6}, "tour_factory");
    const auto& source = factory->Get<IProducingComponent>();
    for (int use = 1; use <= 2; ++use) {
        const size_t before = Get<GameState>().Entities.size();
        controller.StartProducing(6, 6).Forget();
        controller.FinishProducing(6, 6).Forget();
        controller.FinishProducing(6, 6).Forget();  // a second quick tap
        Game.Wait(1);
        EXPECT_GT(Get<GameState>().Entities.size(), before);
        EXPECT_EQ(source.CurrentLevel, use);
        EXPECT_EQ(source.State, ProducingState::Idle);
        EXPECT_FALSE(factory->Get<IUpdatableEntity>().IsFinished);
    }
}
