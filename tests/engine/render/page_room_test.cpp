/*
 * Fills a page with pictures of one size and checks what still fits, before and after two are
 * given back.
 */
#include "engine/render/page_room.h"

#include <gtest/gtest.h>

using namespace engine;

TEST(PageRoomTest, PicturesOfUsualSizesFillAPage) {
    PageRoom room;
    int pictures = 0;
    while (room.Take({328, 344})) ++pictures;
    EXPECT_EQ(pictures, 30);  // six in a row, five rows

    EXPECT_EQ(room.Take({kPageSize, 328}), Vector2Int(0, 1720));
    EXPECT_FALSE(room.Take({40, 8}));
    room.GiveBack({672, 688}, {328, 344});
    room.GiveBack({336, 688}, {328, 344});
    EXPECT_FALSE(room.Take({328, 352}));
    // The two free neighbours have joined: columns start 336 apart, which makes 672, enough for
    // 656.
    EXPECT_EQ(room.Take({656, 344}), Vector2Int(336, 688));
}
