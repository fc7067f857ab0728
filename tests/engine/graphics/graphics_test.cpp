/*
 * Checks drawing order, cameras, materials, blending between frames and partial redrawing by the
 * pixels that come out. PictureTest keeps a camera and turns a world position into a pixel, and
 * its scenes are put together from template text by Make and Square. CameraTest needs no picture,
 * only the conversions between screen and world. SampleBoardTest compares whole captures over a
 * full board, where the order of captures and changes is part of the test.
 */
#include "engine/graphics/graphics.h"

#include "engine/graphics/trail_renderer.h"
#include "engine/render/draw_list.h"
#include "engine/scene/template.h"
#include "support/engine_fixture.h"
#include "support/sample_board.h"

using namespace engine;

namespace {

// 100 by 100 pixels that show 10 by 10 units around the origin.
class PictureTest : public EngineTest {
protected:
    PictureTest() : EngineTest(Display::Hidden, {100, 100}) {}

    Object& Make(const std::string& objects) { return Template("test", "<Object>" + objects + "</Object>").Copy(); }
    // The square reaches 2 units to each side of its place, and its tint is also its name.
    static std::string Square(const std::string& tint, const std::string& place, const std::string& more = "") {
        return "<Object name='" + tint + "' position='" + place + "'><SpriteRenderer Sprite='white' Mode='Stretched' " +
               "Size='4 4' Tint='" + tint + "' " + more + "/></Object>";
    }
    std::string At(Vector2 world) {
        Bitmap picture = Graphics::Current().Capture();
        // Ten pixels make a unit and rows count downwards: (3, 0) is column 80 in row 50. X must
        // stay below 5 and Y above -5, or the pixel lies outside the picture.
        const uint8_t* pixel = picture.At(static_cast<int>(50 + world.X * 10), static_cast<int>(50 - world.Y * 10));
        return Color{pixel[0] / 255.0f, pixel[1] / 255.0f, pixel[2] / 255.0f}.ToText();
    }

    Camera& Eye = Scene.Add("Camera").Add<Camera>();
};

TEST_F(PictureTest, OrdersByLayerThenNumberThenHeight) {
    const std::string red = "#FF0000", blue = "#0000FF";
    // The blue square ends up at height 1 - 2 = -1 and in a higher layer, which would put it in
    // front. The group counts as a whole instead, at its own height of 1.
    const std::string group =
        "<Object position='0 1'><SortingGroup/>" + Square(blue, "0 -2", "Layer='UI'") + "</Object>";
    // In turn: at equal height the later one is in front, a lower one beats a higher one, the
    // order number beats the height, and the layer beats the number. Then a group hides its
    // members' own sorting, and a disabled renderer doesn't show.
    const std::pair<std::string, std::string> cases[] = {
        {Square(red, "0 0") + Square(blue, "0 0"), blue},
        {Square(red, "0 0") + Square(blue, "0 1"), red},
        {Square(red, "0 1", "Order='1'") + Square(blue, "0 0"), red},
        {Square(red, "0 1", "Layer='EntityViews' Order='-9'") + Square(blue, "0 0", "Order='9'"), red},
        {Square(red, "0 0") + group, red},
        {Square(red, "0 0") + Square(blue, "0 0", "enabled='false'"), red},
    };
    for (const auto& [objects, front] : cases) {
        Object& tree = Make(objects);
        EXPECT_EQ(At({0, 0}), front) << objects;
        // Without this the trees of earlier cases would cover the next one.
        tree.Destroy();
    }
}

TEST_F(PictureTest, EachCameraDrawsItsLayersIntoTheOneOrder) {
    Make(Square("#FF0000", "0 0", "Order='1'"));
    // Seen from the second camera at 100, the blue square stands at 2 and covers 0 to 4.
    Make(Square("#0000FF", "102 0")).SetLayerOfTree(Layer::UI);
    Eye.Background = {0, 1, 0};
    EXPECT_EQ(At({3, 0}), "#00FF00");

    auto& second = Scene.Add("Second").Add<Camera>();
    second.Layers = {Layer::UI};
    second.Owner().SetPosition({100, 0});
    EXPECT_EQ(At({3, 0}), "#0000FF");
    // Both squares cover this point. Red wins by its order number although the camera that draws
    // blue was added later, so cameras don't simply paint over each other.
    EXPECT_EQ(At({1, 0}), "#FF0000");
}

TEST_F(PictureTest, AnOwnMaterialChangesOneRendererAndTheSharedOneAllOthers) {
    Object& tree =
        Make(Square("#FFFFFF", "-2 0", "Material='Default'") + Square("#FFFFFF", "2 0", "Material='Default'"));
    // This finds the first renderer, the one at -2. Its own material must also stay untouched by
    // the later change to the shared one.
    tree.GetBelow<SpriteRenderer>()->Material.Own().SetColor("Tint", {1, 0, 0});
    EXPECT_EQ(At({2, 0}), "#FFFFFF");
    MaterialRef("Default")->Tint = {0, 0, 1};
    EXPECT_EQ(At({-2, 0}), "#FF0000");
    EXPECT_EQ(At({2, 0}), "#0000FF");
}

TEST_F(PictureTest, UnknownNamesAreLoggedOnceAndStillShow) {
    // The same names are used twice, but the log may hold each message once.
    for (int i = 0; i < 2; ++i) Make("<SpriteRenderer Sprite='items/nothing' Material='Velvet'/>");
    EXPECT_EQ(Log.Take(),
              "error: Missing picture \"items/nothing\": add content/art/items/nothing.svg\n"
              "error: Missing material \"Velvet\": add content/materials/Velvet.xml\n");
    EXPECT_NE(At({0.1f, 0.1f}), "#000000");
}

TEST_F(PictureTest, TheLastFrameMeltsIntoTheNext) {
    // No frame has been drawn yet, so there is nothing to blend from and the plain background
    // shows.
    Graphics::Current().MeltLastFrame(1);
    EXPECT_EQ(At({0, 0}), "#000000") << "there was none";
    Eye.Background = {1, 0, 0};
    EXPECT_EQ(At({0, 0}), "#FF0000");
    // The capture above left a red frame, which now fades over one second. Before any time passes
    // the picture is still all red, up to its corner.
    Graphics::Current().MeltLastFrame(1);
    Eye.Background = {0, 0, 1};
    EXPECT_EQ(At({4.9f, 4.9f}), "#FF0000");
    Loop.RunFrame(0.5f);
    // After half the time red and blue have equal shares, 80 and 7F in hexadecimal after rounding.
    EXPECT_EQ(At({0, 0}), "#80007F");
    EXPECT_EQ(At({-4.9f, -4.8f}), "#80007F");
    Loop.RunFrame(0.5f);
    EXPECT_EQ(At({0, 0}), "#0000FF");
}

TEST_F(PictureTest, ATrailFollowsAndRunsOut) {
    Object& mover = Make("<TrailRenderer Time='1' Width='2' Tint='#FF0000' EndTint='#FF0000'/>");
    // Nine steps of 0.05 seconds take 0.45, less than the trail's time of 1, so the whole path is
    // still there. Width 2 means 1 unit to each side.
    for (float x = -4; x <= 4; ++x) {
        mover.SetPosition({x, 0});
        Loop.RunFrame(0.05f);
    }
    EXPECT_EQ(At({0, 0.5f}), "#FF0000");
    EXPECT_EQ(At({0, 1.2f}), "#000000");
    Loop.RunFor(1.1f);
    // After 1.1 seconds without movement every piece has outlived its time, and not even an empty
    // quad may remain.
    EXPECT_EQ(Graphics::Current().Collect().QuadCount(), 0u);
}

using CameraTest = EngineTest;

// Size 8 shows 16 units on 960 pixels, 60 for each unit, so (11, 28) is 270 + 60 = 330 across and
// 480 + 480 = 960 up. With a field of view of 90 degrees, half the height at distance 8 is also 8,
// so both projections agree on the plane at depth 0.
TEST_F(CameraTest, ConvertsBetweenScreenAndWorld) {
    auto& camera = Scene.Add("Camera").Add<Camera>();
    camera.Owner().SetPosition({10, 20, -8});
    camera.OrthographicSize = 8;
    for (bool isOrthographic : {true, false}) {
        camera.IsOrthographic = isOrthographic;
        camera.FieldOfView = 90;
        EXPECT_LT(Vector2::Distance(camera.WorldToScreen({11, 28}), {330, 960}), 1e-3f);
        EXPECT_LT(Vector3::Distance(camera.ScreenToWorld({0, 0}), {5.5f, 12}), 1e-3f);
        Ray ray = camera.ViewportPointToRay({1, 1});
        EXPECT_LT(Vector3::Distance(Plane{{0, 0, -1}}.Meet(ray), {14.5f, 28}), 1e-3f);
        // At a corner of the view only parallel rays run along the camera's forward direction.
        EXPECT_EQ(ray.Direction == camera.Forward(), isOrthographic);
    }
}

class SampleBoardTest : public EngineTest {
protected:
    SampleBoardTest() : EngineTest(Display::Hidden) {}
};

TEST_F(SampleBoardTest, RedrawingWhatChangedGivesThePictureOfRedrawingAll) {
    Camera& camera = AddSampleBoard(Scene);
    Object& board = *Scene.FindRoot("Board");
    auto& item = board.AddChild("Item").Add<SpriteRenderer>();
    item.Sprite = SpriteRef("items/berry_7");
    item.Layer = SortingLayer::FlyingObjects;
    item.Owner().SetPosition({20, 3});
    // The changes build on each other, and the last one destroys the item that the others refer
    // to, so it must stay last.
    const std::function<void()> changes[] = {
        [&] { item.Owner().SetPosition({27, -11}); },
        [&] { item.Tint.A = 0.5f; },
        [&] { item.Layer = SortingLayer::Default; },
        [&] { item.Owner().Destroy(); },
    };
    Bitmap before = Graphics::Current().Capture();
    for (const auto& change : changes) {
        change();
        // This capture must come before the background changes, since only here can the picture be
        // patched.
        Bitmap patched = Graphics::Current().Capture();
        camera.Background.R += 0.1f;  // covered everywhere, but now the whole picture is drawn again
        Bitmap whole = Graphics::Current().Capture();
        // Without this check, a change that isn't visible would pass as well.
        EXPECT_TRUE(whole.Pixels != before.Pixels);
        EXPECT_TRUE(whole.Pixels == patched.Pixels);
        before = whole;
    }
}

TEST_F(SampleBoardTest, TheSeaLeavesNoGapAndWhatIsFarAwayIsNotDrawn) {
    Camera& camera = AddSampleBoard(Scene);
    // Magenta has no green, so a gap in the sea would show up as a green value near 0.
    camera.Background = {1, 0, 1};
    size_t onIsland = Graphics::Current().Collect().QuadCount();
    camera.Owner().SetPosition({-301.3f, -77.7f});
    EXPECT_LT(Graphics::Current().Collect().QuadCount(), onIsland / 10);
    Bitmap sea = Graphics::Current().Capture();
    int leastGreen = 255;
    // Pixels take four bytes, and byte 1 of each is green.
    for (size_t i = 1; i < sea.Pixels.size(); i += 4) leastGreen = std::min<int>(leastGreen, sea.Pixels[i]);
    EXPECT_GT(leastGreen, 140);
    EXPECT_EQ(Log.Take(), "");
}

}  // namespace
