#include "engine/host/scene_loader.h"
#include "engine/loop/hurry.h"
#include "engine/scene/scenes.h"
#include "simulation/entities/game_entity.h"
#include "simulation/game_state.h"
#include "startup/application_entry.h"
#include "startup/base_init_service.h"
#include "startup/scene_names.h"
#include "support/game_fixture.h"

namespace game {
namespace {

class SlowLastService final : public BaseInitService {
public:
    using BaseInitService::BaseInitService;
    engine::Task<> Init() override { return Done.Task(); }
    engine::TaskSource<> Done;
};

using LoadingScreenTest = GameTest;

TEST_F(LoadingScreenTest, StaysAsLongAsLoadingTakesAndUncoversAWholeBoard) {
    auto isShown = [] { return engine::Scenes::Current().Find(kBootScene) != nullptr; };
    Game.Relaunch();
    std::optional<SlowLastService> slow;
    engine::Engine::Current().Loader().Loaded.Add([&](engine::Scene&) { slow.emplace(Get<ApplicationEntry>()); });
    Game.Frames(30);
    ASSERT_TRUE(slow);
    EXPECT_TRUE(isShown());
    EXPECT_TRUE(engine::Hurry::IsOn());

    slow->Done.TrySet();
    Game.Frames(2);
    EXPECT_FALSE(isShown());
    EXPECT_FALSE(engine::Hurry::IsOn());
    for (const EntityPtr& entity : Get<GameState>().Entities) EXPECT_TRUE(entity->View) << entity->ToText();
}

}  // namespace
}  // namespace game
