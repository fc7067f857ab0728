#include "controllers/i_entity_controller.h"
#include "engine/loop/frame_loop.h"
#include "engine/motion/tween_list.h"
#include "features/production/views/collection_view_visual.h"
#include "framework/events/catalogue/map_events.h"
#include "framework/events/i_event_router.h"
#include "save/config/entities/game_entity_config.h"
#include "simulation/rewards/reward_object.h"
#include "simulation/views/entity_back_container_view.h"
#include "simulation/views/entity_back_view.h"
#include "simulation/views/rewards/reward_object_view_base.h"
#include "simulation/workers/worker_group.h"
#include "view_fixture.h"

using namespace engine;
using namespace game;

using VisualSystemsTest = ViewTest;

TEST_F(VisualSystemsTest, EveryShippedItemHasItsOwnPicture) {
    int count = 0;
    for (const auto* config : Get<IConfigManager>().Get<GameEntityConfig>()) {
        if (config->VisualPath.empty()) continue;
        EntityPtr entity = PutEntity(Game, {6, 6}, config->Id);
        // Skipped: a grown animal is a skeleton, and aviaries and animal parcels share their pictures.
        if (entity->Type == EntityType::Aviary || entity->Type == EntityType::AnimalsCollection) continue;
        if (entity->Type == EntityType::Animal && config->MergedID.empty()) continue;
        // If an entity is drawn in parts, the main picture is its base.
        std::string picture(VisualOf(*entity)->MainRenderer->Sprite.Name());
        EXPECT_TRUE(picture == config->IconPath || picture == config->IconPath + "/base") << picture;
        ++count;
    }
    EXPECT_GE(count, 33);
}

TEST_F(VisualSystemsTest, NewestViewComesFirstAndOneEventFollows) {
    EntityPtr first = Ask("berry_1", {5, 5}), second = Ask("berry_2", {5, 6});
    std::vector<int> freeCells;
    DisposableCollection subscriptions;
    Get<IEventRouter>()
        .Get<LevelFreeCellsChangedEvent>()
        .Subscribe([&](int count) { freeCells.push_back(count); })
        .AddTo(subscriptions);
    Game.Frames(2);

    EXPECT_EQ(State().SpawnedViews.end()[-2], second->View);
    EXPECT_EQ(State().SpawnedViews.back(), first->View);
    EXPECT_EQ(freeCells, std::vector{Get<IEntityMap>().GetEmptyCellCount()});
    EXPECT_EQ(first->View->Owner().Position(), Middle({5, 5}));
    EXPECT_EQ(first->View->Owner().Name, "Entity: berry_1 " + std::to_string(first->Index) + " (Collectable)");
}

TEST_F(VisualSystemsTest, LargeEntityWithoutTemplateGetsTheErrorVisualInItsMiddleAndAMarkOnEachCell) {
    auto& config = const_cast<GameEntityConfig&>(*Get<IConfigManager>().Get<GameEntityConfig>("joker"));
    config.SizeX = config.SizeY = 2;
    EntityPtr entity = Show("joker", {5, 6});
    Game.Frames(1);

    EXPECT_EQ(VisualOf(*entity)->Owner().Name, "ErrorVisual");
    EXPECT_EQ(VisualOf(*entity)->Owner().Position(), (Middle({5, 6}) + Middle({6, 7})) / 2);
    entity->View->BackView->PlayAnimationByState("ReadyPlaceMain", "WrongPlaced", {true, false, true, true});
    Game.Frames(1);
    const auto marks = entity->View->Owner().AllBelow<EntityBackView>();
    ASSERT_EQ(marks.size(), 4u);
    EXPECT_EQ(marks[1]->Owner().Position(), Middle({5, 7}));
    EXPECT_EQ(marks[1]->Renderers[0]->Sprite.Name(), "ground/place_wrong");
    EXPECT_EQ(marks[2]->Renderers[0]->Sprite.Name(), "ground/place_main");
}

TEST_F(VisualSystemsTest, FailingSpawnLeavesNoHalfMadeViewAndBlocksNobody) {
    const size_t before = CountAlive<GameEntityView>();
    EntityPtr older = Ask("berry_1", {5, 5}), broken = Ask("berry_1", {5, 6});
    broken->SetPosition({99, 99});
    Game.Frames(5);
    broken->SetPosition({5, 6});

    EXPECT_EQ(TakeErrors(), 1u);
    EXPECT_TRUE(older->View);
    EXPECT_FALSE(broken->View);
    EXPECT_EQ(CountAlive<GameEntityView>(), before + 1);
}

TEST_F(VisualSystemsTest, FailingUpdateFailsOnceAndTheSaveGoesOn) {
    EntityPtr older = Show("berry_1", {5, 5}), broken = Show("berry_1", {5, 6});
    VisualOf(*older)->ActiveVisualState = VisualState::Grey;
    VisualOf(*broken)->ActiveVisualState = static_cast<VisualState>(9);
    State().ViewsToUpdate = {{older, ViewVisualUpdateMethod{}}, {broken, ViewVisualUpdateMethod{}}};
    State().IsDirty = true;
    Game.Frames(1);
    EXPECT_GE(TakeErrors(), 1u);
    EXPECT_TRUE(State().IsDirty);

    Game.Frames(3);
    EXPECT_EQ(MaterialOf(older), "Grey");
    EXPECT_FALSE(State().IsDirty);
}

TEST_F(VisualSystemsTest, FailingDestroyFailsOnceAndStillTakesItsViewAway) {
    EntityPtr broken = Show("berry_1", {5, 5}), later = Show("berry_1", {5, 6});
    Processor().Destroy(broken).WithView(SuperWorkerDestroyMethod{}).Destroy();
    Processor().Destroy(later).WithView(InstantDestroyMethod{}).Destroy();
    State().IsDirty = true;
    Game.Frames(1);
    EXPECT_GE(TakeErrors(), 1u);
    EXPECT_FALSE(broken->View);

    Game.Frames(3);
    EXPECT_FALSE(later->View);
    EXPECT_FALSE(State().IsDirty);
}

TEST_F(VisualSystemsTest, EntityThatGoesBeforeItsViewHasComeLeavesNoGhost) {
    const size_t before = CountAlive<GameEntityView>();
    EntityPtr entity = Put("berry_1");
    State().IsDirty = true;
    Game.Frames(1);
    State().ViewsToSpawn.push_back({entity, InstantSpawnMethod{}});
    Processor().Destroy(entity).WithView(InstantDestroyMethod{}).Destroy();
    Game.Frames(2);
    EXPECT_EQ(CountAlive<GameEntityView>(), before);
}

TEST_F(VisualSystemsTest, ObstructionWaitsForTheView) {
    EntityPtr entity = Put("berry_1");
    State().ViewsToUpdateObstructed.push_back({entity, true});
    Game.Frames(3);
    EXPECT_EQ(State().ViewsToUpdateObstructed.size(), 1u);

    State().ViewsToSpawn.push_back({entity, InstantSpawnMethod{}});
    Game.Frames(3);
    EXPECT_TRUE(State().ViewsToUpdateObstructed.empty());
    EXPECT_EQ(MaterialOf(entity), "Grey");
    EXPECT_TRUE(entity->View->Owner().GetBelow<EntityBackView>());
}

TEST_F(VisualSystemsTest, ChestNearTheCameraSparklesAndStopsAgain) {
    Player.LookAt(Vector2Int{6, 6});
    auto* chest = VisualOf<CollectionViewVisual>(*Show("chest_1", {6, 6}));
    int starts = 0;
    bool was = false;
    for (int frame = 0; frame < 60 * 25; ++frame) {
        Game.Frames(1);
        starts += !std::exchange(was, chest->IsHighlighting()) && was;
    }
    EXPECT_GE(starts, 3);
    EXPECT_LE(starts, 7);
}

TEST_F(VisualSystemsTest, NothingIsLeftOverAfterTheLevelIsCleared) {
    // Many things at once: a working source, flights, a merge, a disappearing view, a gift.
    PutEntity(Game, {4, 4}, "bush_berry_1_1");
    Get<IEntityController>().StartProducing(4, 4).Forget();
    Processor().Destroy(Show("berry_1", {5, 5})).WithView(MergeDestroyMethod{.FlyTime = 0.2f}).Destroy();
    Ask("berry_2", {5, 6}, EmergeSpawnMethod{.IsBigMerge = true});
    Ask("chest_1", {5, 7}, EjectFromSourceMethod{});
    Ask("wand_1", {5, 8}, AppearSpawnMethod{5});
    auto gift = std::make_shared<RewardObject>();
    gift->Rewards = {{"chest_1", 1}};
    State().RewardsToSpawn.push_back({.Object = gift});
    Game.Frames(5);
    ASSERT_FALSE(State().Updatables().empty());
    ASSERT_EQ(CountAlive<RewardObjectViewBase>(), 1u);
    const std::weak_ptr<Worker> worker = State().Updatables().front();

    State().Clear();
    Game.Wait(1.5f);
    EXPECT_EQ(CountAlive<GameEntityView>(), 0u);
    EXPECT_EQ(CountAlive<RewardObjectViewBase>(), 0u);
    EXPECT_EQ(FrameLoop::Current().Tweens().Size(), 0u);
    EXPECT_TRUE(worker.expired());
}
