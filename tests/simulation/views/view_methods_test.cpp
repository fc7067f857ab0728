/*
 * Plays the ways in which a view can come, move and go, and judges them by its position, scale and
 * lifetime. A spawn method is passed along with the creation, a move goes through the list of
 * views to update, and a destroy method belongs to the Destroy chain of the processor. Times are
 * checked against a game that runs 60 frames a second. Tests that fill cell 6,6 again clear it
 * first, because a taken cell refuses a new entity.
 */
#include "framework/pools/object_pool_manager.h"
#include "framework/pools/poolable_effects.h"
#include "simulation/effects/animation_poolable_triggers.h"
#include "simulation/effects/view_visual_effects_controller.h"
#include "view_fixture.h"

using namespace engine;
using namespace game;

namespace {

class ViewMethodsTest : public ViewTest {
protected:
    // The greatest height of a view above the straight way while it flies.
    float Arc(const EntityPtr& entity, Vector3 from, Vector3 to) {
        // Starting at 0 means that a view which stays on or below the straight way gives 0. The 40
        // frames have to include the top of the flight.
        float height = 0;
        for (int frame = 0; frame < 40; ++frame) {
            const Vector3 now = entity->View->Owner().Position();
            // The straight way at the current X: from height 0 to 4 over a width of 10, it is 2 at
            // X 5. With equal X the division would be by zero, so the higher end is used instead.
            const float ground =
                from.X == to.X ? std::max(from.Y, to.Y) : from.Y + (to.Y - from.Y) * (now.X - from.X) / (to.X - from.X);
            height = std::max(height, now.Y - ground);
            Game.Frames(1);
        }
        return height;
    }
    static Object& Body(const EntityPtr& entity) { return *entity->View->Owner().FindBelow("Body"); }
};

}  // namespace

TEST_F(ViewMethodsTest, EveryWayToComeEndsAtRestOnTheCell) {
    const Vector3 cell = Middle({6, 6});
    // The second eject starts on the cell itself, so its flight has no length and must still end
    // properly. The delays are 0.2 seconds, well within the wait of 1.2 below.
    const ViewSpawnMethod methods[] = {AppearSpawnMethod{0.2f},          EmergeSpawnMethod{0.2f},
                                       EmergeSpawnMethod{0, 0, true},    SemiMergeSpawnMethod{0.2f},
                                       ReappearSpawnMethod{0.2f},        FlyToPositionSpawnMethod{{3, 3}},
                                       EjectFromSourceMethod{{3, 3}},    EjectFromSourceMethod{cell.XY()},
                                       SuperWorkerSpawnMethod{{}, cell}, DeliverySpawnMethod{}};
    for (const ViewSpawnMethod& method : methods) {
        SCOPED_TRACE(method.index());
        RemoveEntity(Game, {6, 6});
        EntityPtr entity = Show("rock_shore_1", {6, 6}, method);
        Game.Wait(1.2f);
        EXPECT_EQ(Body(entity).Position(), cell);
        EXPECT_EQ(Body(entity).Scale().XY(), Vector2(1, 1));
        EXPECT_EQ(VisualOf(*entity)->MainSortingGroup->Layer, SortingLayer::EntityViews);
        // The trail belongs to the flight, so it has to be off again once the view is at rest.
        EXPECT_FALSE(entity->View->Owner().FindBelow("MoveTrail")->IsActive());
    }
}

TEST_F(ViewMethodsTest, DelayedViewIsNeverSeenAtFullSizeBeforeItGrows) {
    for (const ViewSpawnMethod& method :
         {ViewSpawnMethod(AppearSpawnMethod{0.1f}), {EmergeSpawnMethod{0.1f}}, {SemiMergeSpawnMethod{0.1f}}}) {
        RemoveEntity(Game, {6, 6});
        EntityPtr entity = Show("berry_1", {6, 6}, method);
        int hiddenFrames = 0;
        // Counts the frames in which the body has no size. The limit of 60 ends the loop if it
        // never grows.
        for (; Body(entity).Scale().X == 0 && hiddenFrames < 60; ++hiddenFrames) Game.Frames(1);
        // A delay of 0.1 seconds is 6 frames, give or take one. The first visible size has to be
        // below 0.6, so the view does not flash up at full size.
        EXPECT_NEAR(hiddenFrames, 6, 1);
        EXPECT_LT(Body(entity).Scale().X, 0.6f);
    }
}

TEST_F(ViewMethodsTest, MergeEffectFitsTheMergeAndGoesBackToItsPool) {
    for (const auto& [isBig, name] : {std::pair(false, "Merge3Effect"), {true, "Merge5Effect"}}) {
        RemoveEntity(Game, {6, 6});
        EntityPtr entity = Show("berry_2", {6, 6}, EmergeSpawnMethod{.IsBigMerge = isBig});
        Game.Frames(3);
        // The reference keeps hold of the effect after it has left the view. That way the checks
        // below can see that it is switched off and no longer a child, but not destroyed.
        Ref<Object> effect = entity->View->Owner().FindBelow(name);
        ASSERT_TRUE(effect);
        EXPECT_GT(effect->Get<ParticleSystem>()->ParticleCount(), 0);
        Game.Wait(3.1f);
        EXPECT_FALSE(effect->IsActive());
        EXPECT_FALSE(effect->IsBelow(entity->View->Owner()));
    }
}

TEST_F(ViewMethodsTest, UnknownEffectIsLogged) {
    Show("berry_1", {6, 6})->View->ParticlesTrigger->PlayPoolableParticles("Fireworks");
    EXPECT_EQ(TakeErrors(), 1u);
    EXPECT_TRUE(Game.HasLogged("Can't play particles <color=yellow>Fireworks</color>. Key not found"));
}

TEST_F(ViewMethodsTest, EjectArcsOnlySideways) {
    const Vector3 cell = Middle({6, 6}), beside = cell - Vector3(12, 0), below = cell - Vector3(0, 5);
    // A start 12 to the side gives an arc 3 high. A start 5 straight below gives none, and the
    // view rises in a line.
    EXPECT_NEAR(Arc(Show("berry_1", {6, 6}, EjectFromSourceMethod{beside.XY()}), beside, cell), 3, 0.05f);
    RemoveEntity(Game, {6, 6});
    EXPECT_NEAR(Arc(Show("berry_1", {6, 6}, EjectFromSourceMethod{below.XY()}), below, cell), 0, 0.001f);
}

TEST_F(ViewMethodsTest, JumpGrowsWithTheDistanceWithinLimits) {
    EntityPtr entity = Show("berry_1", {6, 6});
    // A distance of 8 gives a height of 2. At the same rate 2 would give 0.5 and 20 would give 5,
    // but the limits make them 1 and 3.
    for (const auto& [distance, height] : {std::pair(2.0f, 1.0f), {8, 2}, {20, 3}}) {
        // The start is read anew in each round, because the view stays where the last jump has put
        // it.
        const Vector3 from = entity->View->Owner().Position(), to = from + Vector3(distance, 0);
        State().ViewsToUpdate.push_back({entity, MoveToPositionUpdateMethod{to}});
        EXPECT_NEAR(Arc(entity, from, to), height, 0.05f);
        EXPECT_EQ(entity->View->Owner().Position(), to);
    }
}

TEST_F(ViewMethodsTest, EveryWayToGoEndsOnTime) {
    EntityPtr target = Show("berry_3", {4, 4});
    // The number is the time after which the view has to be gone. It is checked from 0.06 seconds
    // before to 0.08 after: for 0.5, the view is there at 0.44 and gone at 0.58.
    const std::pair<ViewDestroyMethod, float> cases[] = {
        {DelayDestroyMethod{0.5f}, 0.5f},
        {DisappearDestroyMethod{.Delay = 0.5f, .Duration = 0.3f}, 0.3f},
        {MergeDestroyMethod{.FlyTime = 0.2f}, 1.2f},
        {SuperWorkerDestroyMethod{target->View}, 0.84f},
        {UpgradeHouseDestroyMethod{target->View}, 0.85f},
    };
    for (const auto& [method, seconds] : cases) {
        SCOPED_TRACE(method.index());
        // The entity is still flying, so its tween must end.
        EntityPtr entity = Show("berry_1", {6, 6}, EjectFromSourceMethod{});
        Processor().Destroy(entity).WithView(method).Destroy();
        Game.Wait(seconds - 0.06f);
        EXPECT_TRUE(entity->View);
        // The view is off the list of spawned views while its object still plays the end.
        EXPECT_EQ(std::ranges::count(State().SpawnedViews, entity->View), 0);
        Game.Wait(0.14f);
        EXPECT_FALSE(entity->View);
    }
}

TEST_F(ViewMethodsTest, IdleAnimatorSleepsButMissesNoTrigger) {
    // The trigger comes in any of the frames around the end of its three seconds.
    for (int frames = 176; frames < 184; ++frames) {
        RemoveEntity(Game, {6, 6});
        EntityPtr entity = Show("rock_shore_1", {6, 6});
        Game.Frames(frames);
        // Only the last round asks whether the animator sleeps; in the earlier ones it may still
        // be awake.
        EXPECT_TRUE(frames < 183 || !entity->View->Animator->IsEnabled());
        entity->View->Effects->PlayAnimation("Click");
        Game.Frames(5);
        // The click changes the scale of the body. If the trigger were lost in the sleep, the
        // scale would still be 1 after five frames.
        EXPECT_NE(Body(entity).Scale().X, 1) << frames;
    }
}
