/*
 * Checks that despawned effects are reused and that pools keep count correctly when objects or
 * whole pools are destroyed. Spawn finds the pool through the manager in the scene, using the name
 * of the template's root object, and Despawn puts the effect back under that pool's object,
 * inactive.
 */
#include "framework/pools/object_pool_manager.h"
#include "framework/pools/poolable_effects.h"
#include "support/engine_fixture.h"

namespace game {
namespace {

using namespace engine;

class ObjectPoolTest : public EngineTest {
protected:
    // Destroys the manager, and its pools with it, before the base fixture is torn down.
    ~ObjectPoolTest() override { Manager.Owner().Destroy(); }

    Template Burst{"fx/burst", R"(<Object name="Burst"><PoolableAnimator/></Object>)"};
    ObjectPoolManager& Manager = Scene.Add("Pools").Add<ObjectPoolManager>();
    Object& Item = Scene.Add("Item");
};

TEST_F(ObjectPoolTest, TheLastToComeBackGoesOutFirst) {
    auto& first = PoolableAnimator::Spawn(Burst);
    auto& second = PoolableAnimator::Spawn(Burst, {1, 1}, 45);
    ASSERT_NE(&first, &second);
    first.Despawn();
    second.Despawn();
    // The repeated call must not store the effect twice, or two later spawns would both receive
    // it; the last check of this test gets the first effect instead.
    second.Despawn();
    EXPECT_FALSE(second.Owner().IsActive());
    EXPECT_EQ(second.Owner().Parent()->Name, "Burst pool");

    Item.SetPosition({3, 4});
    EXPECT_EQ(&PoolableAnimator::Spawn(Burst, Item), &second);
    EXPECT_TRUE(second.Owner().IsActive());
    EXPECT_EQ(second.Owner().Parent(), &Item);
    EXPECT_EQ(second.Owner().Position(), Vector3(3, 4));
    EXPECT_EQ(second.Owner().Rotation(), 0);
    EXPECT_EQ(&PoolableAnimator::Spawn(Burst), &first);
}

TEST_F(ObjectPoolTest, PoolsGoByTheNameOfTheRoot) {
    Template namesake("fx/other", R"(<Object name="Burst"><PoolableAnimator/></Object>)");
    Template plain("fx/plain", "<Object><PoolableAnimator/></Object>"),
        plainToo("fx/too", "<Object><PoolableAnimator/></Object>");
    EXPECT_EQ(&Manager.GetPool(Burst), &Manager.GetPool(namesake));
    // Roots without a name do not share a pool, unlike the two templates named Burst.
    EXPECT_NE(&Manager.GetPool(plain), &Manager.GetPool(plainToo));
    EXPECT_THROW(Manager.Pool("Spark pool"), std::out_of_range);
}

TEST_F(ObjectPoolTest, GrowsToItsCapacityAndForgetsWhatWasDestroyed) {
    ObjectPool& pool = Manager.GetPool(Burst);
    pool.SetCapacity(3);
    pool.SetCapacity(2);
    auto& used = PoolableAnimator::Spawn(Burst);
    PoolableAnimator::Spawn(Burst, Item);
    // Lowering the capacity from 3 to 2 removes nothing.
    EXPECT_EQ(pool.Size(), 3);
    // Takes the effect spawned under Item with it, so the pool's count falls from 3 to 2.
    Item.Destroy();
    Manager.DisableAllPools();
    EXPECT_EQ(pool.Size(), 2);
    EXPECT_FALSE(used.Owner().IsActive());
    pool.SetCapacity(31);
    EXPECT_EQ(pool.Size(), 31);
    EXPECT_EQ(Log.Take(), "warning: Setting pool capacity higher than 30 is not recommended\n");
}

TEST_F(ObjectPoolTest, WhatLostItsPoolIsDestroyed) {
    Ref<PoolableAnimator> burst = PoolableAnimator::Spawn(Burst);
    Manager.DestroyAllPools();
    burst->Despawn();
    // A Ref turns false once its object is destroyed, which is what Despawn does when there is no
    // pool to return to.
    EXPECT_FALSE(burst);
    EXPECT_EQ(Log.Take(), "game::PoolableAnimator pool doesn't work properly\n");
}

}  // namespace
}  // namespace game
