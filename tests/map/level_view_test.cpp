/*
 * Tests how the main map is drawn and how points on the screen lead back to cells. The fixture
 * builds a view of the real home layout with area 2 revealed, then aims the camera. Most checks
 * ask the cell views which layers they show; the picture tests render a frame and name the colour
 * at its middle. A last test covers the placer that lays objects out in rows.
 */
#include <algorithm>

#include "engine/graphics/camera.h"
#include "engine/graphics/graphics.h"
#include "engine/strings/format.h"
#include "map/camera/camera_input_processor.h"
#include "map/camera/camera_movement_processor.h"
#include "map/view/level_cell_view.h"
#include "map/view/object_placers.h"
#include "save/constants.h"
#include "support/cell_printing.h"
#include "support/engine_fixture.h"
#include "support/level_rig.h"

namespace game {
namespace {

using namespace engine;

LevelConfig HomeLayout() {
    // Copied into a local vector, so that the iterator found below points into something that
    // lives until the return.
    std::vector<LevelConfig> levels = LoadMapConfig()->Levels;
    return *std::ranges::find(levels, Constants::kMainMap, &LevelConfig::Id);
}

class IslandView : public EngineTest {
protected:
    explicit IslandView(Display output = Display::None) : EngineTest(output) {
        Content.Write("templates/Test/Area.xml", LevelRig::kAreaTemplate);
        Rig.Area(2).Reveal();
        Rig.UncoverAll();
        View = Rig.CreateView();
        Look({21.7f, 0}, 16);
    }
    void Look(Vector3 at, float zoom) {
        Rig.Camera->MovementProcessor->SetPosition(at);
        Rig.Camera->MovementProcessor->SetZoom(zoom);
    }
    // Lists the visible layers in a fixed order, each with a space after it; a cell that shows
    // none gives an empty text.
    std::string Shown(Vector2Int cell) {
        const LevelCellView& view = *Rig.Level.GetCell(cell).CellView;
        return std::string(view.ShowsGround() ? "ground " : "") + (view.ShowsHalfFog() ? "mist " : "") +
               (view.ShowsFog() ? "fog " : "");
    }

    LevelRig Rig{HomeLayout()};
    Ref<LevelView> View;
};

TEST_F(IslandView, EveryPointOfACellGivesThatCellAtEveryZoom) {
    for (float zoom : {5.0f, 9.0f, 16.0f, 22.5f, 40.0f}) {
        Look({zoom, zoom / 3}, zoom);
        for (const LevelCell& cell : Rig.Level.Cells()) {
            Vector3 middle = View->GetWorldPositionByCellIndex(cell.Position()).value();
            // Cells are diamonds 3.1 wide and 1.55 high. Cell {6, 2} has its middle at 9 * 1.55 =
            // 13.95 and 4 * 0.775 = 3.1.
            ASSERT_NEAR(middle.X, (cell.PosX + cell.PosY + 1) * 1.55f, 1e-4);
            ASSERT_NEAR(middle.Y, (cell.PosX - cell.PosY) * 0.775f, 1e-4);
            // The middle and four points just inside the corners, 1.5 of 1.55 and 0.75 of 0.775
            // away.
            for (Vector2 off : {Vector2{}, {1.5f, 0}, {-1.5f, 0}, {0, 0.75f}, {0, -0.75f}}) {
                Vector2 point = Rig.Camera->Camera->WorldToScreen(middle + off);
                ASSERT_EQ(View->GetCellIndexByScreenPosition(point, false), cell.Position());
                ASSERT_EQ(View->GetCellIndexByScreenPosition(point, true).has_value(), cell.Area.Index == 1);
            }
        }
    }
    EXPECT_EQ(View->GetWorldPositionByCellIndex({25, 0}), std::nullopt);
    // With true, a position is also computed for a cell outside the grid, but no cell is found
    // there on the way back.
    EXPECT_EQ(View->GetCellIndexByWorldPosition(*View->GetWorldPositionByCellIndex({25, 0}, true), false),
              std::nullopt);
}

TEST_F(IslandView, AHintLeavesWithTheFogOfItsArea) {
    auto shows = [this](std::string_view hint) { return View->Owner().FindBelow(hint)->IsSwitchedOn(); };
    EXPECT_TRUE(shows("Bush3"));
    Rig.Area(3).Reveal();
    EXPECT_FALSE(shows("Bush3"));
    EXPECT_TRUE(shows("Chest5"));
}

TEST_F(IslandView, FogFollowsTheArea) {
    // In turn: open ground, an area revealed but not unlocked, a hidden area, and a cell that
    // draws nothing.
    EXPECT_EQ(Shown({6, 6}), "ground ");
    EXPECT_EQ(Shown({6, 2}), "ground mist ");
    EXPECT_EQ(Shown({2, 2}), "fog ");
    EXPECT_EQ(Shown({0, 0}), "");
    Rig.Area(4).Reveal();
    EXPECT_EQ(Shown({2, 2}), "ground mist ");
    Rig.Area(4).Hide();
    EXPECT_EQ(Shown({2, 2}), "fog ");
}

TEST_F(IslandView, AnAreaStandsOnItsMedianCell) {
    EXPECT_EQ(Rig.Area(1).AreaView->Owner().Position(), View->GetWorldPositionByCellIndex({6, 6}));
    EXPECT_EQ(Rig.Area(4).AreaView->Owner().Position(), View->GetWorldPositionByCellIndex({1, 3}));
}

class IslandPicture : public IslandView {
protected:
    // These tests read drawn pixels, so they ask for Display::Hidden where IslandView defaults to
    // None.
    IslandPicture() : IslandView(Display::Hidden) {}
    // The name of the colour at the middle of a cell.
    std::string ColorOf(Vector2Int cell) {
        Look(View->GetWorldPositionByCellIndex(cell, true).value(), 16);
        Bitmap picture = Graphics::Current().Capture();
        const uint8_t* pixel = picture.At(picture.Width / 2, picture.Height / 2);
        int red = pixel[0], green = pixel[1], blue = pixel[2];
        if (red > 185 && blue > 230) return "cloud";
        // Grass must be tested before mist, since whatever passes here passes the next line too:
        // 100, 150, 60 is grass, but would also do for mist.
        if (green > red + 25 && green > blue + 70) return "grass";
        if (green > red + 20 && green > blue) return "mist";
        return blue > red + 80 ? "sea" : Format("{0} {1} {2}", red, green, blue);
    }
};

TEST_F(IslandPicture, ShowsGroundMistAndFogWhichLingersWhileItParts) {
    EXPECT_EQ(ColorOf({6, 6}), "grass");
    EXPECT_EQ(ColorOf({6, 2}), "mist");
    EXPECT_EQ(ColorOf({6, 12}), "cloud");
    EXPECT_EQ(ColorOf({-5, 6}), "sea");

    Rig.Area(3).Reveal();
    // Revealing does not change the picture at once; the fog needs the loop to run before it has
    // parted.
    EXPECT_EQ(ColorOf({6, 12}), "cloud");
    Rig.Camera->InputProcessor->SetEnabled(false);
    Loop.RunFor(3);
    EXPECT_EQ(ColorOf({6, 12}), "mist");
}

using GridPlacing = EngineTest;

TEST_F(GridPlacing, FillsRowAfterRow) {
    auto& placer = Scene.Add("Placer").Add<GridPlacer>();
    for (int i = 0; i < 5; ++i) placer.Objects.push_back(placer.Owner().AddChild("Item"));
    placer.Size = {2, 3};
    placer.RowSize = 3;
    placer.Place();
    // Item 4 is in row 1, column 1, so it lies at (1 * 2, 1 * 3).
    EXPECT_EQ(placer.Objects[4]->LocalPosition(), Vector3(2, 3));
    placer.ReverseColumns = true;
    placer.Angle = 90;
    placer.Place();
    // Reversed, the item lies at (4, 3), in column 2 instead of 1. The quarter turn takes (x, y)
    // to (-y, x).
    EXPECT_EQ(placer.Objects[4]->LocalPosition(), Vector3(-3, 4));
}

}  // namespace
}  // namespace game
