/*
 * Plays drags with simulated fingers and checks the items, the merge group, the camera and the
 * sounds. A test puts items on cells, presses and moves through Player, lets frames pass and then
 * reads the state, the board or the views. Where a finger has to jump, the move goes straight into
 * the input feed and one frame follows, so the game sees the whole jump at once. Carry leaves the
 * finger down, which lets a test look at a drag in progress or disturb it before Player.Up.
 */
#include "board/board_fixture.h"
#include "board/chains/entity_chain_service.h"
#include "board/entities/destroy_commands.h"
#include "board/moving/move_limiter.h"
#include "engine/audio/audio_source.h"
#include "engine/graphics/camera.h"
#include "engine/input/input.h"
#include "engine/scene/scenes.h"
#include "map/camera/camera_input_processor.h"
#include "map/camera/camera_movement_processor.h"
#include "map/camera/camera_root.h"
#include "save/config/world/chain_configs.h"
#include "simulation/views/entity_view_visual.h"
#include "ui/popups/two_options_popup_view_model.h"
#include "ui/sequence/ui_service.h"

namespace game {
namespace {

using namespace engine;

// Adds ways to read a drag from the views. The lean is the offset of the picture from the root of
// its view, and a refused drop shows as the Locked visual state.
class DragTest : public BoardTest {
protected:
    static Vector3 LeanOf(const EntityPtr& entity) { return entity->View->Visual->Owner().LocalPosition(); }
    static bool LooksRefused(const EntityPtr& entity) {
        return entity->View->Visual->ActiveVisualState == VisualState::Locked;
    }
    // Waits a second for movements to end, then expects that nothing is held, that the camera
    // takes input again and that views and pictures are back on their cells. Root and picture are
    // compared apart, since a picture may lean while its root is in place.
    void ExpectAllAtRest() {
        Game.Wait(1);
        EXPECT_FALSE(State().MovingEntity);
        EXPECT_FALSE(Get<CameraRoot>().InputProcessor->IsBlocked());
        for (const EntityPtr& entity : State().Entities) {
            EXPECT_EQ(entity->View->Owner().Position(), WorldOf(entity->Position())) << entity->ToText();
            EXPECT_EQ(LeanOf(entity), Vector3{}) << entity->ToText();
        }
    }
};

TEST_F(DragTest, AFlickTakesWhatWasPressed) {
    PutAll("berry_1", {{6, 5}});
    PutAll("Soft_1", {{6, 6}});
    Player.Down(Player.Reach(Cell{6, 5}));
    // In the first frame after the press the finger is already over the other item. The drag must
    // still take the one that was under the press.
    Input::Current().Feed.FingerMove(0, Player.Reach(Cell{6, 6}));
    Game.Frames(1);
    Player.MoveTo(Player.Reach(Cell{6, 8}));
    Player.Up();
    EXPECT_EQ(EntityIdAt(Game, {6, 8}), "berry_1");
    EXPECT_EQ(EntityIdAt(Game, {6, 6}), "Soft_1");
}

TEST_F(DragTest, AStrokeFromBareGroundMovesTheViewAndTakesNothingThatItCrosses) {
    Put("berry_1", {6, 6});
    const Vector2 ground = Player.Reach(Cell{7, 7}), berry = Player.Reach(Cell{6, 6});
    const Vector3 seen = Get<CameraRoot>().Owner().Position();
    Player.Down(ground);
    Input::Current().Feed.FingerMove(0, berry);
    Game.Frames(1);
    // This point lies as far beyond the berry as the ground lies before it, so the stroke runs
    // straight across the item.
    Player.MoveTo(berry * 2 - ground);
    Player.Up();
    EXPECT_EQ(At({6, 6}), "berry_1");
    EXPECT_NE(Get<CameraRoot>().Owner().Position(), seen);
}

TEST_F(DragTest, AFlickLeavesTheViewWhereItIs) {
    PutAll("berry_1", {{6, 5}});
    const Vector2 start = Player.Reach(Cell{6, 5}), end = Player.Reach(Cell{6, 7});
    Player.Swipe(start, end - start, 0.1f);
    Game.Wait(1);
    EXPECT_EQ(At({6, 7}), "berry_1");
    // The cell is still under the same screen point to within one unit, which shows that the
    // camera has not moved.
    EXPECT_LT(Vector2::Distance(Player.Reach(Cell{6, 7}), end), 1);
}

// The next cell is so near then that the whole way there could be that of a thumb in a tap.
TEST_F(DragTest, FromAfarAShortSlideLeadsToTheNextCell) {
    Put("berry_1", {6, 6});
    Camera::Main()->OrthographicSize = Get<CameraRoot>().MovementProcessor->MaxZoom;
    const Vector2 start = Player.Reach(Cell{6, 6}), way = Player.Reach(Cell{6, 7}) - start;
    // Makes sure of the premise: even the longer slide is within the reach of a tap, so distance
    // alone cannot tell the two apart.
    EXPECT_LT(way.Length() * 0.8f, Input::Current().TapReach(0, 24));
    Player.Swipe(start, way * 0.65f, 0.3f);
    Game.Wait(1);
    EXPECT_EQ(At({6, 6}), "berry_1") << "a tap that slips";
    Player.Swipe(start, way * 0.8f, 0.3f);
    Game.Wait(1);
    EXPECT_EQ(At({6, 7}), "berry_1");
    // The same share of the way as the slip above, but in 0.8 instead of 0.3 seconds, and now the
    // item moves back.
    Player.Swipe(start + way, way * -0.65f, 0.8f);
    Game.Wait(1);
    EXPECT_EQ(At({6, 6}), "berry_1") << "too slow for a tap";
}

TEST_F(DragTest, TwoFingersPinchWhateverLiesBelowThem) {
    Put("berry_1", {6, 6});
    const Vector2 on = Player.Reach(Cell{6, 6}), beside = Player.Reach(Cell{8, 8}), way{0, 60};
    struct Case {
        const char* What;
        Vector2 First, Second;
        float FirstMoves, SecondMoves;
    };
    // The factors scale the common way of 60 units, so 1 and -1 send the fingers in opposite
    // directions and 0 lets one rest. The cases also swap which finger comes down first, the one
    // on the item or the one beside it.
    for (const Case& each :
         {Case{"both move", on, beside, 1, -1}, Case{"the one on the item rests", on, beside, 0, -1},
          Case{"the other one rests", on, beside, 1, 0}, Case{"from the ground", beside, on, 0, 1}}) {
        const float zoom = Camera::Main()->OrthographicSize;
        Player.Down(each.First, 0);
        Player.Down(each.Second, 1);
        // Both fingers are fed before the frame runs, so they move together. In frame 5 the share
        // is 0.5 and a moving finger is 30 units from its start.
        for (int frame = 1; frame <= 10; ++frame) {
            const float share = static_cast<float>(frame) / 10;
            Input::Current().Feed.FingerMove(0, each.First + way * (each.FirstMoves * share));
            Input::Current().Feed.FingerMove(1, each.Second + way * (each.SecondMoves * share));
            Game.Frames(1);
        }
        EXPECT_GT(std::abs(Camera::Main()->OrthographicSize - zoom), 0.5f) << each.What;
        Player.Up(1);
        Player.Up(0);
        Game.Wait(0.5f);
        EXPECT_FALSE(Player.Reads("Collect")) << each.What;
        EXPECT_EQ(At({6, 6}), "berry_1") << each.What;
        // The screen points were taken once before the loop, so the zoom is put back for the next
        // case.
        Get<CameraRoot>().MovementProcessor->SetZoom(zoom);
    }
}

TEST_F(DragTest, TheGroupStrainsTowardsTheDropCellUntilTheFingerLeaves) {
    Entities berries = PutAll("berry_1", {{6, 6}, {6, 7}, {8, 5}});
    Player.Carry({8, 5}, {6, 6});
    EXPECT_EQ(State().EntitiesToMerge, berries);
    // A positive dot product means that the neighbour leans towards the drop cell. Once the finger
    // is over another cell, the lean must be gone although nothing was released.
    EXPECT_GT(Vector3::Dot(LeanOf(berries[1]), WorldOf({6, 6}) - WorldOf({6, 7})), 0);
    Player.MoveTo(Player.Reach(Cell{7, 5}));
    EXPECT_FALSE(State().MergeValid);
    EXPECT_EQ(LeanOf(berries[1]), Vector3{});
}

TEST_F(DragTest, PickUpDropAndMergeAreHeard) {
    // Compares the start of the clip name, so a sound with a longer name after the same prefix is
    // found too. It has to be playing at the moment of the call.
    auto isHeard = [](std::string_view sound) {
        return std::ranges::any_of(Scenes::Current().AllComponents<AudioSource>(), [sound](AudioSource* source) {
            return source->IsPlaying() && source->Clip.Name().starts_with(sound);
        });
    };
    PutAll("berry_1", {{6, 6}, {6, 7}, {8, 5}});
    Vector2 start = Player.Reach(Cell{8, 5});
    Player.Down(start);
    Input::Current().Feed.FingerMove(0, start + Vector2{25, 0});
    Game.Frames(1);
    EXPECT_TRUE(isHeard("EntityMovingStart"));
    Player.MoveTo(Player.Reach(Cell{6, 6}));
    // Holding the item over the group makes no merge sound yet; it belongs to the release.
    EXPECT_FALSE(isHeard("MergeCommon"));
    Player.Up();
    EXPECT_TRUE(isHeard("EntityMovingFinish"));
    EXPECT_TRUE(isHeard("MergeCommon"));
}

TEST_F(DragTest, AFlickAwayFromAGroupLeavesNobodyLeaning) {
    PutAll("berry_1", {{6, 6}, {6, 7}, {8, 5}});
    Player.Carry({8, 5}, {6, 6});
    // The finger is lifted over another cell without a move there first, so the release itself has
    // to end the lean of the group.
    Input::Current().Feed.FingerUp(0, Player.Reach(Cell{5, 5}));
    ExpectAllAtRest();
    EXPECT_EQ(At({5, 5}), "berry_1");
}

TEST_F(DragTest, AFastFingerIsFollowedFreelyAndASlowOneFromCellToCell) {
    EntityPtr berry = Put("berry_1", {6, 6});
    Player.Carry({6, 6}, {6, 7});
    Vector3 offCentre = WorldOf({7, 5}) + Vector3{0.5f, 0};
    // A jump within one frame to a point half a unit off the centre. The item follows to that very
    // point, and after 0.3 seconds of rest it has settled on the centre of the cell.
    Input::Current().Feed.FingerMove(0, Player.Reach(offCentre));
    Game.Frames(1);
    EXPECT_LT(Vector3::Distance(berry->View->Owner().Position(), offCentre), 0.01f);
    Game.Wait(0.3f);
    EXPECT_EQ(berry->View->Owner().Position(), WorldOf({7, 5}));
}

TEST_F(DragTest, ALargeItemKeepsItsPlaceUnderTheFingerAndEachOfItsCellsIsJudged) {
    EntityPtr hall = Put("hall", {5, 5});
    // Gripped at {7, 6}, the hall has its origin 2 and 1 cells back. Over {8, 7} the origin comes
    // to {6, 6}, which is where it must land in the end, and over {10, 7} it would be {8, 6},
    // which is refused.
    Player.Carry({7, 6}, {8, 7});
    EXPECT_FALSE(LooksRefused(hall));
    Player.MoveTo(Player.Reach(Cell{10, 7}));
    EXPECT_TRUE(LooksRefused(hall));
    Player.MoveTo(Player.Reach(Cell{8, 7}));
    Player.Up();
    EXPECT_EQ(hall->Position(), (Cell{6, 6}));
}

TEST_F(DragTest, TheLimiterConfinesStartsDropsAndMerges) {
    Entities berries = PutAll("berry_1", {{6, 6}, {6, 7}, {8, 5}});
    Cell start[] = {{8, 5}}, target[] = {{5, 5}};
    // One start and one target are allowed. The first drag fails by its start, the second by its
    // target although the berries there would merge, and the third keeps to both.
    Get<IMoveLimiter>().SetPossibleMovements(start, target);
    Player.DragCell({6, 6}, {5, 5});
    EXPECT_EQ(At({5, 5}), "none");

    Player.Carry({8, 5}, {6, 6});
    EXPECT_TRUE(LooksRefused(berries[2]));
    Player.Up();
    EXPECT_EQ(At({8, 5}), "berry_1");
    EXPECT_FALSE(LooksRefused(berries[2]));

    Player.DragCell({8, 5}, {5, 5});
    EXPECT_EQ(At({5, 5}), "berry_1");
}

TEST_F(DragTest, AUniversalItemJoinsAnyGroupButTheLastOfAChainMakesNone) {
    // The last id is read from the config, so the test does not depend on the length of the chain.
    const std::string lastBerry = Get<EntityChainService>().GetChain("BerryChain")->Config->Entities.back();
    Entities last = PutAll(lastBerry, {{5, 5}, {5, 6}});
    Entities group = PutAll("flower_1", {{7, 7}, {7, 8}});
    group.push_back(Put("joker", {8, 5}));
    Player.Carry({8, 5}, {5, 5});
    EXPECT_FALSE(State().MergeValid);
    Player.MoveTo(Player.Reach(Cell{7, 7}));
    // The order counts in this comparison: the members on the board come first and the dragged
    // joker last.
    EXPECT_EQ(State().EntitiesToMerge, group);
}

TEST_F(DragTest, AWindowThatOpensInADragDoesNotKeepTheItemInTheAir) {
    PutAll("berry_1", {{6, 6}, {6, 7}, {8, 5}});
    Player.Carry({8, 5}, {6, 6});
    // The window opens while the item is held over the group. The release must still complete the
    // merge, and the restart shows that the save holds the result and the empty start cell.
    Get<UIService>().ShowWindow<TwoOptionsPopupViewModel>();
    Game.Wait(1);
    ASSERT_TRUE(Scenes::Current().FindComponent<TwoOptionsPopupViewModel>(false));
    Player.Up();
    ExpectAllAtRest();
    EXPECT_EQ(At({6, 6}), "berry_2");
    Game.Restart();
    EXPECT_EQ(At({6, 6}), "berry_2");
    EXPECT_EQ(At({8, 5}), "none");
}

TEST_F(DragTest, AnItemThatLeavesTheBoardInADragEndsIt) {
    Entities berries = PutAll("berry_1", {{6, 6}, {6, 7}, {8, 5}});
    Player.Carry({8, 5}, {6, 6});
    Run(DestroyEntityCommand{berries[2]});
    // Another item takes the start cell of the destroyed one. The release must not mistake it for
    // the item that was held, and the two remaining berries do not merge.
    EntityPtr heir = Put("flower_1", {8, 5});
    Player.Up();
    ExpectAllAtRest();
    EXPECT_EQ(heir->Position(), (Cell{8, 5}));
    EXPECT_EQ(At({6, 6}), "berry_1");
}

TEST_F(DragTest, AMemberThatLeavesTheBoardNoLongerCounts) {
    Entities berries = PutAll("berry_1", {{6, 6}, {6, 7}, {8, 5}});
    Player.Carry({8, 5}, {6, 6});
    // Without this member the group has two berries, too few for a merge, so the dragged one
    // simply takes the target cell.
    Run(DestroyEntityCommand{berries[1]});
    Player.Up();
    ExpectAllAtRest();
    EXPECT_EQ(Map().GetEntityOnCell({6, 6}), berries[2]);
}

}  // namespace
}  // namespace game
