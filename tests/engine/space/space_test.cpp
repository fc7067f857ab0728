/*
 * Checks the geometry that connects objects with points in the world: tile cells, collider shapes,
 * which collider lies in front and how much of it is visible. Most scenes are built from short
 * templates, and points are chosen just inside and just outside an edge. The later tests switch
 * objects off one after the other, so each answer reveals what lay behind the last.
 */
#include "engine/scene/template.h"
#include "engine/space/collider.h"
#include "engine/space/grid.h"
#include "engine/ui/canvas_group.h"
#include "support/engine_fixture.h"

using namespace engine;

namespace {

using SpaceTest = EngineTest;

// Cells are diamonds, 4 wide and 2 high, and CellToWorld gives the top corner. Each step along x
// moves by (2, 1), each along y by (-2, 1). Cell (2, -4) thus has x = 100 + (2 + 4) * 2 = 112 and
// y = 50 + (2 - 4 + 2) * 1 = 50.
TEST_F(SpaceTest, ATileLiesBelowItsTopCorner) {
    Object& level = Scene.Add("Level");
    level.SetPosition({100, 50});
    level.Add<Grid>().CellSize = {4, 2};
    const Tilemap& tiles = level.AddChild("Tiles").Add<Tilemap>();
    EXPECT_EQ(tiles.CellToWorld({0, -1}), Vector3(102, 51));
    EXPECT_EQ(tiles.CellToWorld({2, -4}), Vector3(112, 50));
    for (Vector2Int cell : {Vector2Int{0, 0}, {0, -1}, {13, -14}, {-3, 7}}) {
        Vector3 centre = tiles.CellToWorld(cell) - Vector3{0, 1};
        // The centre and four points just short of the corners, which are 2 away sideways and 1
        // away up and down.
        for (Vector3 way : {Vector3{}, {1.9f, 0}, {-1.9f, 0}, {0, 0.95f}, {0, -0.95f}})
            EXPECT_EQ(tiles.WorldToCell(centre + way), cell);
        // The shared edge is crossed at (1, 0.5), so this point is just inside the neighbour.
        EXPECT_EQ(tiles.WorldToCell(centre + Vector3{1.1f, 0.55f}), (cell + Vector2Int{1, 0}));
    }
}

TEST_F(SpaceTest, ShapesFollowTheirObject) {
    struct Case {
        std::string Components;
        Vector2 Inside, Outside;
    };
    // Points are in the object's own units. For the ellipse, 0.7² + 0.7² = 0.98 is inside and
    // 0.75² + 0.75² = 1.125 outside; for the diamond, the sums 0.9 and 1.1 lie on either side of
    // 1. The polygon has a notch down to (2, 1), so (2, 2) is outside although its bounding box
    // holds it.
    const Case cases[] = {
        {"<Collider Size='2 4' Offset='0 2'/>", {0.9f, 3.9f}, {0, -0.1f}},
        {"<Collider Shape='Ellipse' Size='2 2'/>", {0.7f, 0.7f}, {0.75f, 0.75f}},
        {"<Collider Shape='Diamond' Size='2 2'/>", {0.45f, 0.45f}, {0.55f, 0.55f}},
        {"<Collider Shape='Polygon' Points='0 0; 4 0; 4 4; 2 1; 0 4'/>", {3.5f, 2}, {2, 2}},
        {"<Collider Shape='Picture'/><Object position='0 3'><SpriteRenderer Sprite='white'/></Object>", {0, 3.4f}, {}},
        {"<Collider Shape='Picture' Size='2 1'/><SpriteRenderer Sprite='white'/>", {0.9f, 0}, {0, 0.6f}},
        {"<Canvas Mode='World'/><Frame Size='4 2'/><Collider Shape='Frame'/>", {1.9f, 0.9f}, {0, 1.1f}},
    };
    for (const Case& one : cases) {
        Object& object = Template("test", "<Object position='10 0' scale='2 2'>" + one.Components + "</Object>").Copy();
        // Maps the point into the world by hand: scaled by 2, then moved by 10.
        EXPECT_TRUE(object.Get<Collider>()->Contains(Vector2{10, 0} + one.Inside * 2)) << one.Components;
        EXPECT_FALSE(object.Get<Collider>()->Contains(Vector2{10, 0} + one.Outside * 2)) << one.Components;
        // A scale of zero cannot be inverted, so no world point can be mapped back; the answer
        // must still be a plain no.
        object.SetLocalScale({});
        EXPECT_FALSE(object.Get<Collider>()->Contains({500, 500})) << one.Components;
    }
}

TEST_F(SpaceTest, AShapeFollowsThePictureThatIsShownInsteadOfAnother) {
    Object& object = Template("test", R"(<Object><Collider Shape="Picture"/>
        <Object name="Bud"><SpriteRenderer Sprite="white"/></Object>
        <Object name="Flower" position="9 0"><SpriteRenderer Sprite="white"/></Object>
    </Object>)")
                         .Copy();
    const Collider& collider = *object.Get<Collider>();
    EXPECT_TRUE(collider.Contains({}));
    // With Bud hidden, the shape moves to Flower's picture at (9, 0) and leaves its old place.
    object.FindBelow("Bud")->SetActive(false);
    EXPECT_FALSE(collider.Contains({}));
    EXPECT_TRUE(collider.Contains({9, 0}));
    object.SetActive(false);
    EXPECT_FALSE(collider.Contains({9, 0}));
}

TEST_F(SpaceTest, PicksWhatIsDrawnInFront) {
    // All four colliders cover the origin, so only the drawing order decides. The sorting group
    // lifts its child above the rest; within EntityViews the lower object is in front: Sign at -1,
    // Low at 0, High at 1.
    Object& tree = Template("test", R"(<Object>
        <Object name="Lifted" position="0 2"><SortingGroup Layer="SelectedEntityView"/>
            <Object name="InLifted"><Collider Size="9 9"/></Object></Object>
        <Object name="Low"><SpriteRenderer Layer="EntityViews"/><Collider Size="9 9"/></Object>
        <Object name="High" position="0 1"><SpriteRenderer Layer="EntityViews"/><Collider Size="9 9"/></Object>
        <Object name="Sign" position="0 -1"><Canvas Mode="World" SortingLayer="EntityViews"/>
            <CanvasGroup/><Frame Size="9 9"/><Collider Shape="Frame"/></Object>
    </Object>)")
                       .Copy();
    auto picked = [] { return PickCollider({}) ? PickCollider({})->Owner().Name : "none"; };
    EXPECT_EQ(picked(), "InLifted");
    tree.FindBelow("Lifted")->SetActive(false);
    EXPECT_EQ(picked(), "Sign");
    // A group that is fully transparent cannot be picked, though its collider is still enabled.
    tree.FindBelow("Sign")->Get<CanvasGroup>()->Alpha = 0;
    EXPECT_EQ(picked(), "Low");
    tree.FindBelow("Low")->Get<Collider>()->SetEnabled(false);
    EXPECT_EQ(picked(), "High");
    tree.FindBelow("High")->Destroy();
    EXPECT_EQ(picked(), "none");
}

TEST_F(SpaceTest, TellsHowMuchOfAPictureIsSeen) {
    // Front covers x and y from -2 to 2 and is drawn before the others because it stands lower.
    // Hidden lies wholly within it. HalfHidden reaches from x = 1 to 3, so half of it sticks out.
    Object& tree = Template("test", R"(<Object>
        <Object name="Front"><SpriteRenderer Layer="EntityViews"/><Collider Size="4 4"/></Object>
        <Object name="Hidden" position="0 1"><SpriteRenderer Layer="EntityViews"/><Collider Size="1 1"/></Object>
        <Object name="HalfHidden" position="2 1"><SpriteRenderer Layer="EntityViews"/><Collider Size="2 0.5"/></Object>
    </Object>)")
                       .Copy();
    auto seen = [&tree](std::string_view name) { return tree.FindBelow(name)->Get<Collider>()->SeenPart(); };
    EXPECT_EQ(seen("Front"), 1);
    EXPECT_EQ(seen("Hidden"), 0);
    EXPECT_NEAR(seen("HalfHidden"), 0.5f, 0.15f);
}

}  // namespace
