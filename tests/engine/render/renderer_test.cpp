/*
 * Draws plain areas in a hidden window and compares single pixels with colours worked out by hand.
 * Fill and the functions for sprites put quads into _list; the fixture's Draw renders them and
 * reads the picture back into _image, where At looks up pixels, so At is of use only after Draw.
 * The last test needs no window and only asks which level of a picture suits a quad.
 */
#include "engine/render/renderer.h"

#include <gtest/gtest.h>

#include "engine/render/art_pages.h"
#include "engine/render/draw_list.h"
#include "engine/render/draw_sprite.h"
#include "engine/render/material.h"
#include "engine/render/shown_level.h"
#include "engine/render/sprite_library.h"
#include "engine/window/window.h"

using namespace engine;

namespace {

class RendererTest : public testing::Test {
protected:
    void SetUp() override { _list.Begin({64, 64}); }

    void Fill(const Rect& area, const Paint& paint, int order = 0) {
        DrawStretched(_list, {.Order = order}, {}, area, *_sprites.White(), paint);
    }
    // The colour of the pixel at a position from the lower left, as text.
    std::string At(int x, int y) {
        // The image starts with its top row, so y is turned around: 0 becomes the last row.
        const uint8_t* pixel = _image.At(x, _image.Height - 1 - y);
        return Color{pixel[0] / 255.0f, pixel[1] / 255.0f, pixel[2] / 255.0f}.ToText();
    }
    void Draw(bool isInARun = false) {
        _renderer.Draw(_list, {0, 0, 0}, isInARun);
        _image = _renderer.Capture();
        _window.Present();
    }

    // The renderer is given the window, the art and the pages, so it has to be declared after
    // them.
    Window _window{{.Size = {64, 64}, .Hidden = true}};
    SpriteLibrary _sprites;
    ArtPages _art{_sprites, 1};
    RunningPages _pages{kPageSize / 2};
    Renderer _renderer{_window, _art, _pages};
    DrawList _list;
    Bitmap _image;
};

TEST_F(RendererTest, DrawsWhereAndInTheOrderAsked) {
    // Added first but drawn last, as order 2 comes after 1. So red covers the square from 16 to 32
    // that both areas share.
    Fill({0, 0, 32, 32}, Color{1, 0, 0}, 2);
    Fill({16, 16, 48, 48}, Color{0, 0, 1}, 1);
    Draw();
    EXPECT_EQ(At(8, 8), "#FF0000");
    EXPECT_EQ(At(31, 31), "#FF0000");
    EXPECT_EQ(At(32, 32), "#0000FF");
    EXPECT_EQ(At(63, 0), "#000000");
}

TEST_F(RendererTest, BlendsOpacityAndMaterials) {
    Fill({0, 0, 64, 64}, Color{0, 0.4f, 0});
    Fill({0, 0, 16, 64}, Color{1, 0, 0, 0.5f}, 1);
    Material glow, grey, light;
    glow.SetFloat("Additive", 1);
    grey.SetFloat("Grey", 1);
    light.SetFloat("Lighten", 1);
    Fill({16, 0, 16, 64}, {Color{0.6f, 0, 0}, glow}, 1);
    DrawStretched(_list, {.Order = 1}, {}, {32, 0, 32, 32}, *_sprites.Find("ui/missing"), {Color{}, grey});
    // A plain tint would multiply magenta by cyan and give blue; with Lighten the result is cyan.
    DrawStretched(_list, {.Order = 1}, {}, {32, 32, 32, 32}, *_sprites.Find("ui/missing"), {Color{0, 1, 1}, light});
    Draw();
    // Half red over green: 0.5 is 80 in hex, and 0.4 * 0.5 = 0.2 is 33.
    EXPECT_EQ(At(8, 8), "#803300");
    // Adding keeps the green below at its full 0.4, which is 66, next to 0.6, which is 99.
    EXPECT_EQ(At(24, 8), "#996600");
    EXPECT_EQ(At(36, 28), "#696969");  // Magenta's brightness.
    EXPECT_EQ(At(36, 60), "#00FFFF");
}

TEST_F(RendererTest, FillsRoundAndStraight) {
    Paint white;
    const Sprite& sprite = *_sprites.White();
    // Round fillings start at the top. Here 0.375 of a turn is 135 degrees: the pixel at (30, 4)
    // lies at about 128 and is filled, the one at (24, 2) lies at about 148 and is not.
    DrawFilled(_list, {}, {}, {0, 0, 32, 32}, sprite, white, {Fill::Way::Clockwise, 0.375f});
    DrawFilled(_list, {}, {}, {32, 0, 32, 32}, sprite, white, {Fill::Way::CounterClockwise, 0.25f});
    // Starts at the right edge, so a quarter of 32 covers 24 to 32.
    DrawFilled(_list, {}, {}, {0, 32, 32, 32}, sprite, white, {Fill::Way::Leftwards, 0.25f});
    DrawFilled(_list, {}, {}, {32, 32, 32, 32}, sprite, white, {Fill::Way::Upwards, 0.5f});
    Draw();
    const std::string on = "#FFFFFF", off = "#000000";
    EXPECT_EQ(At(18, 30), on);
    EXPECT_EQ(At(30, 4), on);
    EXPECT_EQ(At(24, 2), off);
    EXPECT_EQ(At(14, 30), off);
    EXPECT_EQ(At(46, 30), on);
    EXPECT_EQ(At(34, 18), on);
    EXPECT_EQ(At(34, 14), off);
    EXPECT_EQ(At(50, 30), off);
    EXPECT_EQ(At(26, 48), on);
    EXPECT_EQ(At(20, 48), off);
    EXPECT_EQ(At(48, 44), on);
    EXPECT_EQ(At(48, 52), off);
}

TEST_F(RendererTest, AWindowAppearsOverWhatWasJustShown) {
    constexpr float kWidth = 300, kHeight = 200;
    // Draws one frame and returns three colours as one text: the sea, the ground beside it and the
    // window. The black of 0.6 lets 0.4 through, which turns FF into 66.
    auto show = [&](Color sea, bool hasWindow, bool isInARun) {
        // Takes the place of the 64 by 64 from SetUp, since pixels up to (260, 160) are read.
        _list.Begin({300, 200});
        Fill({0, 0, kWidth, kHeight}, Color{0, 0, 1});
        Fill({10, 10, 20, 20}, sea, 1);
        if (hasWindow) {
            Fill({0, 0, kWidth, kHeight}, Color{0, 0, 0, 0.6f}, 2);
            Fill({250, 150, 20, 20}, Color{1, 1, 1}, 3);
        }
        Draw(isInARun);
        return At(20, 20) + At(100, 100) + At(260, 160);
    };
    const Color red{1, 0, 0}, green{0, 1, 0};
    EXPECT_EQ(show(red, false, true), "#FF0000#0000FF#0000FF");
    // In a run, the window is laid over the red picture shown before, although the list already
    // has a green sea.
    EXPECT_EQ(show(green, true, true), "#660000#000066#FFFFFF") << "the frame that brings it leaves the sea as it was";
    EXPECT_EQ(show(green, true, true), "#006600#000066#FFFFFF") << "the next one doesn't";
    EXPECT_EQ(show(red, true, true), "#660000#000066#FFFFFF");
    EXPECT_EQ(show(red, false, true), "#FF0000#0000FF#0000FF");
    EXPECT_EQ(show(green, true, false), "#006600#000066#FFFFFF") << "a single picture is exact";
}

TEST(ShownLevelTest, IsTheFinerOneUnlessThePictureIsMuchSmaller) {
    // A picture of 100 pixels, drawn smaller and turned.
    auto levelOf = [](Vector2 side, bool isTriangle) {
        constexpr auto kFar = static_cast<uint16_t>(100 * kTexelSteps);
        // The second side is the first one turned by a quarter, (-y, x), so this is a square
        // whichever way it points.
        Quad quad{Vertex{.V = kFar},
                  {.X = side.X, .Y = side.Y, .U = kFar, .V = kFar},
                  {.X = side.X - side.Y, .Y = side.X + side.Y, .U = kFar},
                  {.X = -side.Y, .Y = side.X}};
        // Two corners in one place make a triangle, and the side between them has no length to
        // measure.
        if (isTriangle) quad[3] = quad[2];
        return ShownLevel(quad);
    };
    // The levels have 100, 50, 25 and 12.5 texels. At 57 pixels the full one is still used; at 54
    // it is the one with 50, although that is stretched a little. Level 3 is the last, even for a
    // single pixel.
    const std::pair<float, int> cases[] = {{300, 0}, {100, 0}, {57, 0}, {54, 1}, {29, 1}, {27, 2}, {13, 3}, {1, 3}};
    for (const auto& [size, level] : cases) {
        // These directions have length 1, so turning the quad changes neither its size nor the
        // level.
        for (Vector2 direction : {Vector2{1, 0}, {0, 1}, {0.6f, 0.8f}, {-0.8f, 0.6f}}) {
            for (bool isTriangle : {false, true})
                EXPECT_EQ(levelOf(direction * size, isTriangle), level) << size << " pixels towards " << direction.X;
        }
    }
}

}  // namespace
