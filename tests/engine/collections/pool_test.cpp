/*
 * Checks the order in which a pool reuses items and what it destroys.
 */
#include "engine/collections/pool.h"

#include <gtest/gtest.h>

TEST(Pool, GivesTheLastReturnedAndDestroysBeyondItsLimit) {
    int made = 0;
    std::vector<int> destroyed;
    engine::Pool<int> pool([&] { return ++made; });
    pool.OnDestroy = [&](int thing) { destroyed.push_back(thing); };
    pool.Limit = 2;
    // 1 and 2 fill the pool and 3 is destroyed; 1 is inside already, so returning it throws.
    for (int thing : {pool.Take(), pool.Take(), pool.Take()}) pool.Return(thing);
    EXPECT_THROW(pool.Return(1), std::logic_error);
    EXPECT_EQ(pool.Take(), 2);
    pool.Clear();
    EXPECT_EQ(destroyed, (std::vector{3, 1}));
}
