/*
 * Draws small scenes on a hidden screen of 108 by 192 pixels and reads single pixels back. Each
 * test builds a tree from template text, changes it, and calls ColorAt, which captures a fresh
 * picture every time. Since a capture lies between any two checks, the tests also show that a
 * change reaches a picture after an earlier state was drawn. Trees on a canvas use ten units for a
 * pixel, those on the Overlay layer use pixels counted from the lower left corner.
 */
#include "engine/graphics/graphics.h"
#include "engine/graphics/sprite_renderer.h"
#include "engine/scene/template.h"
#include "engine/ui/canvas_group.h"
#include "engine/ui/widgets/scroll_view.h"
#include "support/engine_fixture.h"

using namespace engine;

namespace {

class DrawablesTest : public EngineTest {
protected:
    DrawablesTest() : EngineTest(Display::Hidden, {108, 192}) {}

    // The position is in pixels from the middle of the screen.
    static std::string ColorAt(int x, int y) {
        const Bitmap image = Graphics::Current().Capture();
        // Rows count downwards from the top, so y is subtracted: (0, 0) is column 54 in row 95.
        const uint8_t* pixel = image.At(54 + x, 95 - y);
        return Color{pixel[0] / 255.0f, pixel[1] / 255.0f, pixel[2] / 255.0f}.ToText();
    }
};

TEST_F(DrawablesTest, AListMeltsAwayWhereItGoesOn) {
    // The list is 96 pixels high, from -48 to 48, and its lower 48 pixels fade. The rows are twice
    // as high, so at first there is more below.
    Object& root = Template("test", R"(<Object><Canvas Mode="Screen"/>
        <Object name="List"><Frame Size="1000 960"/><ClipMask SoftBelow="480"/><ScrollView Content="#Rows"/>
            <Object name="Rows"><Frame Anchor="StretchTop" Size="0 1920"/><Image Sprite="white" Tint="#FF0000"/></Object>
        </Object></Object>)")
                       .Copy();
    Loop.RunFor(0.1f);
    EXPECT_EQ(ColorAt(0, 5), "#FF0000");
    // This is the third pixel row from the lower edge: 3 / 48 of 255 is about 16, or 10 in
    // hexadecimal.
    EXPECT_EQ(ColorAt(0, -46), "#100000");
    // Position 0 is the lower end of the content. Nothing follows there, so the fade has to go.
    root.GetBelow<ScrollView>()->SetNormalizedPosition({0, 0});
    Loop.RunFor(0.1f);
    EXPECT_EQ(ColorAt(0, -46), "#FF0000") << "its end is in sight";
    root.Destroy();
}

TEST_F(DrawablesTest, BelowACanvasTheyFollowItsOrderItsGroupsAndItsMasks) {
    Content.Write("skeletons/square.xml", R"(<Skeleton><Slot name="body" scale="8 8" attachment="dot"/>
        <Skin name="plain"><Attachment name="dot" sprite="white"/></Skin></Skeleton>)");
    // The skeleton asks for the Overlay layer and a high order. Below a canvas neither may lift it
    // above "Front", which comes later in the tree.
    const char* kinds[] = {
        R"(<Skeleton Data="square" Tint="#FF0000" Layer="Overlay" Order="9"/>)",
        R"(<ParticleSystem Sprite="white" Tint="#FF0000" Burst="1" Size="800 800" Speed="0 0" Life="9 9"/>)"};
    for (const std::string kind : kinds) {
        SCOPED_TRACE(kind);
        Object& root = Template("test", R"(<Object><Canvas Mode="Screen"/>
            <Object name="Back"><Frame Size="1000 1000"/><Image Sprite="white" Tint="#0000FF"/></Object>
            <Object name="List"><Frame Size="600 1000"/><ClipMask/><CanvasGroup/><Object name="Figure">)" +
                                            kind + R"(</Object></Object>
            <Object name="Front"><Frame Size="100 100"/><Image Sprite="white" Tint="#00FF00"/></Object></Object>)")
                           .Copy();
        Loop.RunFor(0.1f);
        // The front square reaches 5 pixels from the middle, the mask 30 to the side and the
        // figure 40 upwards. So (35, 35) is cut by the mask, and (25, 45) lies past the figure
        // though still within the mask.
        EXPECT_EQ(ColorAt(0, 0), "#00FF00");
        EXPECT_EQ(ColorAt(25, 35), "#FF0000");
        EXPECT_EQ(ColorAt(35, 35), "#0000FF");
        EXPECT_EQ(ColorAt(25, 45), "#0000FF");
        root.GetBelow<CanvasGroup>()->Alpha = 0.4f;
        // Red keeps 0.4 * 255 = 102, or 66 in hexadecimal, and the blue behind it gives 0.6 * 255
        // = 153, or 99.
        EXPECT_EQ(ColorAt(25, 35), "#660099");
        root.Destroy();
    }
}

TEST_F(DrawablesTest, AnExtentOffTheScreenSparesAllBelowIt) {
    // The extent spans -30 to -10, left of the screen, while the child stands at -20 + 74 = 54, in
    // its middle. Black there shows that the extent alone decides.
    Object& root = Template("test", R"(<Object layer="Overlay" position="-20 96"><Extent From="-10 -10" To="10 10"/>
        <Object position="74 0" scale="60 60"><SpriteRenderer Sprite="white"/></Object></Object>)")
                       .Copy();
    EXPECT_EQ(ColorAt(0, 0), "#000000");
    // Now the extent ends at 1 and touches the screen. The child moves to 65, and its square still
    // covers column 54.
    root.SetLocalPosition({-9, 96});
    EXPECT_EQ(ColorAt(0, 0), "#FFFFFF");
}

TEST_F(DrawablesTest, WhatChangesWithinAnExtentIsDrawnAsItIsNow) {
    Object& root = Template("test", R"(<Object layer="Overlay" position="54 96"><Extent From="-10 -10" To="10 10"/>
        <Object name="Child"><SpriteRenderer Sprite="white"/><Object name="Deep" scale="60 60"/></Object></Object>)")
                       .Copy();
    const std::string white = "#FFFFFF", nothing = "#000000";
    auto& child = *root.FindByPath("Child");
    auto& sprite = *child.Get<SpriteRenderer>();
    child.SetLocalScale({60, 60, 1});
    EXPECT_EQ(ColorAt(0, 0), white);
    sprite.SetEnabled(false);
    EXPECT_EQ(ColorAt(0, 0), nothing);
    // "Deep" hangs below the child whose own renderer is off, so disabling a component must not
    // hide the tree under it. Deactivating the child does.
    child.FindByPath("Deep")->Add<SpriteRenderer>().Sprite = sprite.Sprite;
    EXPECT_EQ(ColorAt(0, 0), white);
    child.SetActive(false);
    EXPECT_EQ(ColorAt(0, 0), nothing);
    child.SetActive(true);
    EXPECT_EQ(ColorAt(0, 0), white);
    child.Destroy();
    EXPECT_EQ(ColorAt(0, 0), nothing);
}

TEST_F(DrawablesTest, ARevealGrowsFromItsPointAlongTheGround) {
    Content.Write("materials/Heal.xml", R"(<Material RevealReach="72" RevealEdge="8"/>)");
    auto& cover = Template("test", R"(<Object layer="Overlay" position="54 96" scale="200 200">
        <SpriteRenderer Sprite="white" Material="Heal"/></Object>)")
                      .CopyAs<SpriteRenderer>();
    const std::string covered = "#FFFFFF", clear = "#000000";
    Material& heal = cover.Material.Own();
    // The point is at x = 44, which is -10 as ColorAt counts.
    heal.SetVector("_Coordinates", {44, 96, 0});
    EXPECT_EQ(ColorAt(-10, 0), covered);

    // Half of the reach of 72 is 36 pixels. 28 away it is clear, 35 away lies in the soft edge,
    // and 43 away is still covered.
    heal.SetFloat("_Radius", 0.5f);
    EXPECT_EQ(ColorAt(18, 0), clear);
    EXPECT_NE(ColorAt(25, 0), clear);
    EXPECT_NE(ColorAt(25, 0), covered);
    EXPECT_EQ(ColorAt(33, 0), covered);
    // Upwards the reveal is flatter: 23 pixels are already covered, while 28 to the side were
    // clear.
    EXPECT_EQ(ColorAt(-10, 13), clear);
    EXPECT_EQ(ColorAt(-10, 23), covered);
    heal.RevealShows = true;
    EXPECT_EQ(ColorAt(18, 0), covered);
    EXPECT_EQ(ColorAt(33, 0), clear);

    heal.RevealShows = false;
    heal.SetFloat("_Radius", 1);
    // This spot is 60 across and 90 up from the point, farther than the reach of 72, yet at radius
    // 1 nothing may stay covered.
    EXPECT_EQ(ColorAt(50, 90), clear);
}

}  // namespace
