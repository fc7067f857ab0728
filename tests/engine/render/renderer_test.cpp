#include "engine/render/renderer.h"

#include <gtest/gtest.h>

#include "engine/render/art_pages.h"
#include "engine/render/draw_list.h"
#include "engine/render/draw_sprite.h"
#include "engine/render/material.h"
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
    // The pixel at a place counted from the lower left, as text.
    std::string At(int x, int y) {
        const uint8_t* pixel = _image.At(x, 63 - y);
        return Color{pixel[0] / 255.0f, pixel[1] / 255.0f, pixel[2] / 255.0f}.ToText();
    }
    void Draw() {
        _renderer.Draw(_list, {0, 0, 0});
        _image = _renderer.Capture();
        _window.Present();
    }

    Window _window{{.Size = {64, 64}, .Hidden = true}};
    SpriteLibrary _sprites;
    ArtPages _art{_sprites, 1};
    RunningPages _pages{kPageSize / 2};
    Renderer _renderer{_window, _art, _pages};
    DrawList _list;
    Bitmap _image;
};

TEST_F(RendererTest, DrawsWhereAndInTheOrderAsked) {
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
    DrawStretched(_list, {.Order = 1}, {}, {32, 32, 32, 32}, *_sprites.Find("ui/missing"), {Color{0, 1, 1}, light});
    Draw();
    EXPECT_EQ(At(8, 8), "#803300");
    EXPECT_EQ(At(24, 8), "#996600");
    EXPECT_EQ(At(36, 28), "#696969");  // Magenta's brightness.
    EXPECT_EQ(At(36, 60), "#00FFFF");
}

TEST_F(RendererTest, FillsRoundAndStraight) {
    Paint white;
    const Sprite& sprite = *_sprites.White();
    DrawFilled(_list, {}, {}, {0, 0, 32, 32}, sprite, white, {Fill::Way::Clockwise, 0.375f});
    DrawFilled(_list, {}, {}, {32, 0, 32, 32}, sprite, white, {Fill::Way::CounterClockwise, 0.25f});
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

}  // namespace
