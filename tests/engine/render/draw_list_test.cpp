/*
 * Adds squares to a draw list in mixed order and checks in which order, and cut to what size, they
 * come out. A square carries its mark in the red value, so Marks can turn the sorted quads into a
 * word, which is in alphabetical order if the sorting is right. Nothing is rendered for this.
 */
#include "engine/render/draw_list.h"

#include <gtest/gtest.h>

using namespace engine;

namespace {

// A square that can be recognised by its red value.
Quad Square(float x, float y, float size, uint8_t mark) {
    Quad quad;
    const Vector2 corners[] = {{x, y}, {x + size, y}, {x + size, y + size}, {x, y + size}};
    for (int i = 0; i < 4; ++i) {
        quad[i].X = corners[i].X;
        quad[i].Y = corners[i].Y;
        quad[i].Red = mark;
    }
    return quad;
}

std::string Marks(DrawList& list) {
    std::vector<Quad> quads(list.QuadCount());
    list.WriteSorted(quads.data());
    std::string marks;
    for (const Quad& quad : quads) marks += static_cast<char>(quad[0].Red);
    return marks;
}

}  // namespace

// The layer decides first: a leads in spite of its order of 100, and h is last in spite of -5.
// Then c, d, e and f share layer and order, so the greater depth comes first, and d precedes e
// because it was added earlier.
TEST(DrawList, SortsByLayerThenOrderThenDepthThenTime) {
    DrawList list;
    list.Begin({100, 100});
    auto add = [&](char mark, DrawOrder order) { list.Add(order, Square(10, 10, 10, static_cast<uint8_t>(mark))); };
    add('h', {.Layer = 2, .Order = -5});
    add('g', {.Layer = 1, .Order = 3, .Depth = 9});
    add('d', {.Layer = 1, .Order = 0, .Depth = -2.5f});
    add('a', {.Layer = -1, .Order = 100});
    add('c', {.Layer = 1, .Order = 0, .Depth = 0.5f});
    add('e', {.Layer = 1, .Order = 0, .Depth = -2.5f});
    add('b', {.Layer = 1, .Order = -7});
    add('f', {.Layer = 1, .Order = 0, .Depth = -3});
    EXPECT_EQ(Marks(list), "abcdefgh");
}

TEST(DrawList, AGroupDrawsAsOneItem) {
    DrawList list;
    list.Begin({100, 100});
    auto add = [&](char mark, int order) {
        list.Add({.Order = order}, Square(10, 10, 10, static_cast<uint8_t>(mark)));
    };
    add('f', 5);
    add('a', 1);
    // Orders inside a group count only within it: e has 900 but still comes before f with 5,
    // because the group as a whole has 2. In the same way c with 7 precedes d with 1, as its own
    // group has 0.
    list.BeginGroup({.Order = 2});
    add('e', 900);
    list.BeginGroup({.Order = 0});
    add('c', 7);
    add('b', -7);
    list.EndGroup();
    add('d', 1);
    list.EndGroup();
    EXPECT_EQ(Marks(list), "abcdef");
}

TEST(DrawList, CutsAtClipRectanglesAndKeepsThePictureInPlace) {
    DrawList list;
    list.Begin({100, 100});
    Quad quad = Square(0, 0, 40, 1);
    quad[1].U = quad[2].U = 400;
    list.PushClip({10, 0, 50, 100});
    // Clips narrow each other: 10 to 60 and 0 to 30 leave 10 to 30.
    list.PushClip({0, 0, 30, 100});
    list.Add({}, quad);
    list.Add({}, Square(50, 0, 10, 2));  // Inside of the first, outside of the second.
    list.PopClip();
    // With the inner clip gone, 10 to 60 holds again and the square passes uncut.
    list.Add({}, Square(50, 0, 5, 3));
    list.PopClip();
    std::vector<Quad> quads(list.QuadCount());
    list.WriteSorted(quads.data());
    ASSERT_EQ(quads.size(), 2u);
    for (const Vertex& v : quads[0]) {
        EXPECT_TRUE(v.X == 10 || v.X == 30) << v.X;
        // U grows by 10 per unit, so the cut edges at 10 and 30 must have 100 and 300.
        EXPECT_EQ(v.U, v.X * 10);
    }
    EXPECT_EQ(quads[1][0].Red, 3);
}
