/*
 * Drives the camera rig with scripted fingers, a mouse and a wheel, frame by frame, and compares
 * its position and zoom with numbers worked out from the screen. Gestures reach the rig through
 * the interface surfaces, so what lies under the pointer decides whether they count. The movement
 * processor carries out pans, zooms and glides, and the border processor keeps the view on the
 * board. Focus and follow move the camera by themselves and block gestures until they end. The
 * last test covers the line geometry on its own, without a rig.
 */
#include "engine/graphics/camera.h"

#include "engine/graphics/graphics.h"
#include "engine/scene/template.h"
#include "map/camera/camera_border_processor.h"
#include "map/camera/camera_focus_controller.h"
#include "map/camera/camera_follow_controller.h"
#include "map/camera/camera_input_processor.h"
#include "map/camera/camera_movement_processor.h"
#include "map/camera/camera_root.h"
#include "map/camera/camera_settings.h"
#include "map/camera/input/screen_line.h"
#include "support/engine_fixture.h"
#include "support/scripted_finger.h"

namespace game {
namespace {

using namespace engine;

// The shipped rig over a board of 200 by 200. At zoom 16 a unit is 30 pixels.
class CameraRig : public EngineTest {
protected:
    // The interface lies over the board: a bar in the lowest 50 pixels, a list in the highest 50
    // and a window that is off at first. The borders exist before the rig is initialised. The
    // inner square, 100, is the soft border and the outer one, 103, the hard one. At zoom 16 a
    // screen 540 wide shows 9 units to each side, so the camera rests at 91 at most and can be
    // pulled to 94.
    CameraRig() {
        engine::Template("Surface", R"(<Object name="Screen">
            <Object name="Board"><Canvas Mode="Screen" SortingLayer="Background"/><Surface/><CameraEventHandler/></Object>
            <Object name="Hud"><Canvas Mode="Screen"/>
                <Object name="Bar"><Frame Anchor="StretchBottom" Size="0 50"/><Surface/></Object>
                <Object name="List"><Frame Anchor="StretchTop" Size="0 50"/><ScrollView/><Surface/></Object>
                <Object name="Window" active="false"><Surface/></Object>
            </Object></Object>)")
            .Copy();
        Rig.BorderProcessor->CreateBorder({Square(100), Square(103)});
        Rig.Init(Settings, {.DefaultZoom = 16, .MinZoom = 9, .MaxZoom = 22.5f});
        Frames(2);
    }
    static std::vector<Vector2> Square(float h) { return {{-h, -h}, {-h, h}, {h, h}, {h, -h}}; }

    void Frames(int count) {
        for (int i = 0; i < count; ++i) Loop.RunFrame(ScriptedFinger::kFrame);
    }
    Vector3 Position() const { return Rig.Owner().Position(); }
    // Half the height of the view in units: 960 pixels at zoom 16 are 32 units, hence 30 pixels
    // each.
    float Zoom() const { return Movement.GetCameraHeight(); }
    // The distance in pixels between a point of the board and a point of the screen.
    float Slip(Vector3 world, Vector2 screen) const {
        return Vector2::Distance(Rig.Camera->WorldToScreen(world), screen);
    }
    Object& TargetAt(Vector3 position) {
        Object& target = Scene.Add("Target");
        target.SetPosition(position);
        return target;
    }

    CameraSettings Settings;
    // Movement and Gestures are bound to parts of the rig, so they must be declared after it.
    CameraRoot& Rig = TemplateRef("Map/CameraRig")->CopyAs<CameraRoot>();
    CameraMovementProcessor& Movement = *Rig.MovementProcessor;
    CameraInputProcessor& Gestures = *Rig.InputProcessor;
    InputFeed& Feed = Input::Current().Feed;
    ScriptedFinger Finger;
};

TEST_F(CameraRig, TheBoardStaysUnderADraggingFinger) {
    Vector3 held = Movement.GetWorldPoint({100, 300});
    Finger.Press({100, 300});
    for (int i = 1; i <= 10; ++i) {
        Finger.MoveBy({30, 15});
        // Checked after every step, so the board may not lag behind the finger by even half a
        // pixel.
        EXPECT_LT(Slip(held, Vector2{100, 300} + Vector2{30, 15} * static_cast<float>(i)), 0.5f);
    }
    // The finger rests before it is lifted, so no throw follows. The drag of 300 by 150 pixels
    // moves the view by 10 and 5 units the opposite way, and it stays there.
    Frames(4);
    Finger.Lift();
    Frames(90);
    EXPECT_NEAR(Position().X, -10, 0.01);
    EXPECT_NEAR(Position().Y, -5, 0.01);
}

TEST_F(CameraRig, ADragBeginsBeyondTheLeastDistance) {
    Feed.MouseMove({100, 300});
    Feed.MouseDown();
    Frames(1);
    // For the mouse, 12 pixels are still a click and 13 are a drag.
    for (float way : {12.0f, 13.0f}) {
        Feed.MouseMove({100 + way, 300});
        Frames(1);
        EXPECT_EQ(Gestures.IsInputActive(), way > 12) << way;
    }
    Feed.MouseUp();
    Frames(60);
    // A thumb slides farther while it taps.
    Finger.Press({100, 300});
    // The moves add up: 24 pixels are still a tap, and the 25th makes a drag.
    for (float way : {24.0f, 1.0f}) {
        Finger.MoveBy({way, 0});
        EXPECT_EQ(Gestures.IsInputActive(), way == 1) << way;
    }
}

TEST_F(CameraRig, AThrowGoesOnAtTheSpeedOfTheMouseAndSlowsDown) {
    Feed.MouseMove({100, 300});
    Feed.MouseDown();
    Frames(1);
    for (int i = 1; i <= 10; ++i) {
        Feed.MouseMove({100 + 30.0f * static_cast<float>(i), 300});
        Frames(1);
    }
    Feed.MouseUp();
    Frames(1);
    // The drag covers 10 units at 30 pixels, or 1 unit, per frame. The first frame after the
    // release goes on by one more unit.
    EXPECT_NEAR(Position().X, -11, 0.05);
    // Runs until the glide has ended. No step may be longer than the one before it, beginning with
    // the 1 unit per frame of the drag.
    for (float step = 1; Movement.InertiaActive;) {
        float before = Position().X;
        Frames(1);
        EXPECT_LE(before - Position().X, step + 1e-3f);
        step = before - Position().X;
    }
    EXPECT_NEAR(Position().X, -23.5, 0.01);
}

TEST_F(CameraRig, TheViewSlidesBackFromTheHardBorder) {
    Movement.SetPosition({-90, 0});
    // 450 pixels would take the view 15 units further, to -105. It stops at -94, because 9 units
    // to the left of that is the hard border at -103.
    Finger.Press({50, 300}).MoveBy({450, 0}, 15);
    EXPECT_NEAR(Position().X, -94, 0.01);
    Finger.Lift();
    Frames(1);
    // One frame after the release the view has already come back by more than a unit. It then
    // settles at -91, where its edge meets the soft border.
    EXPECT_LT(Position().X, -93);
    Frames(90);
    EXPECT_NEAR(Position().X, -91, 0.01);
}

TEST_F(CameraRig, AWiderScreenMovesTheViewOnlyWhileItLasts) {
    auto resize = [this](Vector2Int size) {
        Graphics::Current().SetScreenSize(size);
        Frames(120);
    };
    Movement.SetPosition({-88, 5});
    Frames(2);
    resize({1920, 1040});
    // At 1920 by 1040 the view reaches about 29.5 units to each side, so its centre can't stay at
    // -88 and moves to about -70.5.
    EXPECT_GT(Position().X, -72);
    resize({540, 960});
    // Returning to the old size restores the exact position, since the player hasn't moved the
    // view meanwhile.
    EXPECT_EQ(Position(), Vector3(-88, 5));

    resize({1920, 1040});
    // This time the player drags while the screen is wide. His position counts from then on and
    // the remembered one is dropped.
    Finger.Press({900, 300}).MoveBy({-300, 0}, 15).Lift();
    Frames(120);
    Vector3 moved = Position();
    resize({540, 960});
    EXPECT_EQ(Position(), moved);
}

TEST_F(CameraRig, EachCornerSeesTheViewThatTheLastOneMoved) {
    Movement.SetPosition({-93, 0});
    Gestures.SetBlockStatus(true);
    Loop.RunFrame(0.02f);
    EXPECT_TRUE(Rig.BorderProcessor->CheckBorders(BorderCheckType::ReturnToSoft));
    // Both left corners are 2 units beyond the soft border. The first takes back a tenth of that,
    // 0.2, and the second a tenth of the remaining 1.8, which is 0.18. If both had measured from
    // -93, the sum would be 0.4.
    EXPECT_NEAR(Position().X, -93 + 0.38, 1e-3);
    EXPECT_TRUE(Rig.BorderProcessor->CheckBorders(BorderCheckType::Soft));
    // The plain soft check doesn't go in parts but puts the view right at the border.
    EXPECT_NEAR(Position().X, -91, 1e-3);
}

TEST_F(CameraRig, APinchZoomsAboutThePointBetweenTheFingers) {
    Vector2 center{350, 700};
    Vector3 held = Movement.GetWorldPoint(center);
    Feed.FingerDown(0, center - Vector2{100, 0});
    Feed.FingerDown(1, center + Vector2{100, 0});
    Frames(1);
    for (float reach : {113.0f, 120.0f, 127.0f, 134.0f, 141.0f, 148.0f, 155.0f}) {
        Feed.FingerMove(0, center - Vector2{reach, 0});
        Feed.FingerMove(1, center + Vector2{reach, 0});
        Frames(1);
    }
    // The fingers go from 100 to 155 pixels from the centre, so the zoom shrinks by the same
    // ratio, to about 10.3. That is inside the limits, so nothing is cut off.
    EXPECT_NEAR(Zoom(), 16 * 100 / 155.0, 0.4);
    EXPECT_LT(Slip(held, center), 3);

    // When the first finger is lifted, the second one continues the pan without a jump.
    Vector3 before = Position();
    Feed.FingerUp(0, center - Vector2{155, 0});
    Frames(5);
    EXPECT_LT(Vector3::Distance(Position(), before), 0.4f);
}

TEST_F(CameraRig, TheWheelZoomsAtTheMouseWithinTheLimits) {
    Vector3 held = Movement.GetWorldPoint({100, 800});
    Feed.MouseMove({100, 800});
    // One notch takes 1.2 off the zoom of 16. The other two turns go far past the limits and stop
    // at 9 and 22.5, with the point under the mouse still in place.
    for (auto [notches, zoom] : {std::pair{1.0f, 14.8f}, {20.0f, 9.0f}, {-50.0f, 22.5f}}) {
        Feed.Wheel({0, notches});
        Frames(2);
        EXPECT_NEAR(Zoom(), zoom, 1e-3);
        EXPECT_LT(Slip(held, {100, 800}), 0.1f);
    }
}

TEST_F(CameraRig, TheWheelZoomsOverTheHudButNotOverListsAndWindows) {
    Object& window = *Scene.FindRoot("Screen")->FindBelow("Window");
    struct Case {
        float Y;
        bool HasWindow, Zooms;
    };
    // The heights meet the bar, the list and, in the middle, the window. Three zooms of one notch
    // at most stay clear of the lower limit, so an unchanged zoom really means that the wheel was
    // ignored.
    for (auto [y, hasWindow, zooms] : {Case{20, false, true}, {940, false, false}, {480, true, false}}) {
        window.SetActive(hasWindow);
        const float before = Zoom();
        Feed.MouseMove({100, y});
        Feed.Wheel({0, 1});
        Frames(2);
        EXPECT_EQ(Zoom() != before, zooms) << y;
    }
}

TEST_F(CameraRig, TheWheelEndsAGlideWhereItIs) {
    Finger.Press({100, 300}).MoveBy({300, 0}, 10).Lift();
    Frames(10);
    // The middle of the screen, where zooming by itself doesn't shift the view. Movement after
    // this frame could only come from the glide.
    Feed.MouseMove({270, 480});
    Feed.Wheel({0, 1});
    Frames(1);
    Vector3 zoomedAt = Position();
    Frames(1);
    EXPECT_EQ(Position(), zoomedAt);
}

TEST_F(CameraRig, ADoubleTapAndADragZoomAboutTheTap) {
    Vector3 held = Movement.GetWorldPoint({400, 300});
    Finger.Tap({400, 300});
    Frames(3);
    // A press soon after a tap turns the drag into a zoom: 100 pixels upwards add 4 units. After
    // 30 frames, as below, the same drag is a pan again.
    Finger.Press({400, 300}).MoveBy({0, 100}, 10).Lift();
    Frames(30);
    EXPECT_NEAR(Zoom(), 20, 1e-3);
    EXPECT_LT(Slip(held, {400, 300}), 0.1f);

    Finger.Tap({400, 300});
    Frames(30);
    Finger.Press({400, 300}).MoveBy({0, 100}, 5);
    EXPECT_NEAR(Zoom(), 20, 1e-3) << "too late for a double tap";
    EXPECT_TRUE(Gestures.IsInputActive());
}

TEST_F(CameraRig, FingersOnTheInterfaceOrInTheMarginDoNothing) {
    // The press begins on the bar and moves onto the board. Where it began decides, so the board
    // stays still.
    Finger.Press({270, 10}).MoveBy({0, 300}, 5).Lift();
    Frames(30);
    Settings.LockedZoneWidth = 0.1f;
    // The changed margin takes effect when the gestures are initialised again.
    Gestures.Init(Settings);
    Finger.Press({20, 300}).MoveBy({0, 300}, 5).Lift();
    EXPECT_EQ(Position(), Vector3());
}

TEST_F(CameraRig, GesturesRestUntilTheLastBlockerIsGone) {
    int first = 0, second = 0;
    Gestures.AddBlocker(&first);
    Gestures.AddBlocker(&second);
    // Adding a blocker twice gives a warning but no second entry, so removing it once is enough.
    // The other blocker still holds the gestures back.
    Gestures.AddBlocker(&second);
    EXPECT_EQ(Log.Take(), "warning: Object int already blocks input\n");
    Gestures.RemoveBlocker(&second);
    Finger.Press({100, 300}).MoveBy({300, 0}, 5).Lift();
    EXPECT_EQ(Position(), Vector3());
    Gestures.RemoveBlocker(&first);
    EXPECT_FALSE(Gestures.IsBlocked());
}

TEST_F(CameraRig, AFocusArrivesAndReportsOnce) {
    int completed = 0;
    // The first focus is replaced before it arrives. Its callback would add 100, so a result of 1
    // shows that the second one alone has reported.
    Rig.FocusController->Focus(&TargetAt({50, 0}), {.OnComplete = [&] { completed += 100; }});
    Frames(5);
    Rig.FocusController->Focus(&TargetAt({10, 20}), {.TargetZoom = 10, .OnComplete = [&] { ++completed; }});
    EXPECT_TRUE(Gestures.IsBlocked());
    EXPECT_FALSE(Rig.FocusController->ReachedFocusTarget());
    Frames(90);
    EXPECT_EQ(completed, 1);
    EXPECT_LT(Vector3::Distance(Position(), {10, 20}), 0.05f);
    EXPECT_NEAR(Zoom(), 10, 0.05);
    EXPECT_FALSE(Gestures.IsBlocked());
}

TEST_F(CameraRig, AFocusEndsAtTheBorderAndWithItsTarget) {
    int completed = 0;
    // The target lies beyond the board. The focus ends where the border stops the view, at 91, and
    // still reports, so nobody waits for it forever.
    Rig.FocusController->Focus(&TargetAt({300, 0}), {.OnComplete = [&] { ++completed; }});
    Frames(25);
    EXPECT_EQ(completed, 1);
    EXPECT_NEAR(Position().X, 91, 0.01);

    Object& doomed = TargetAt({});
    Rig.FocusController->Focus(&doomed, {.OnComplete = [&] { ++completed; }});
    Frames(3);
    // Losing the target also completes the focus and frees the gestures.
    doomed.Destroy();
    Frames(1);
    EXPECT_EQ(completed, 2);
    EXPECT_FALSE(Gestures.IsBlocked());
}

// This happens when a finger has pulled the view there and lets go.
TEST_F(CameraRig, AFocusGoesAllItsWayFromBeyondTheBorder) {
    // Placed on the object directly, at the outermost point a finger can reach. The border ended
    // the focus in the test before, but here it must not, as the way leads inwards.
    Rig.Owner().SetPosition({-94, 0});
    Rig.FocusController->Focus(&TargetAt({-60, 0}));
    Frames(90);
    EXPECT_NEAR(Position().X, -60, 0.05);
}

TEST_F(CameraRig, AFocusMayBeginTheNextOne) {
    Object& second = TargetAt({-20, 0});
    // The next focus starts inside the callback of the first, so finishing the first must not
    // clear what has just begun.
    Rig.FocusController->Focus(&TargetAt({20, 0}), {.OnComplete = [&] { Rig.FocusController->Focus(&second); }});
    Frames(120);
    EXPECT_NEAR(Position().X, -20, 0.05);
}

TEST_F(CameraRig, FollowsATargetUntilItArrives) {
    Object& runner = TargetAt({5, 0});
    Rig.FollowController->Follow(&runner, {35, 0});
    for (int i = 0; i < 150; ++i) {
        EXPECT_TRUE(Gestures.IsBlocked());
        // 150 steps of 0.2 units take the target from 5 to its destination at 35. Gestures stay
        // blocked up to the last step and are free once it has arrived.
        runner.SetPosition(runner.Position() + Vector3{0.2f, 0});
        Frames(1);
    }
    EXPECT_FALSE(Gestures.IsBlocked());
    EXPECT_NEAR(Position().X, 35, 0.1);
}

TEST(ScreenLines, EnterAndLeaveTheScreenAtItsEdges) {
    using Ends = std::pair<Vector2, Vector2>;
    auto ends = [](Vector2 first, Vector2 second) {
        // The two points only give the direction: the line is extended to the edges of a screen of
        // 100 by 50.
        return ScreenLine(first, second).GetScreenBorderPoints({100, 50});
    };
    EXPECT_EQ(ends({10, 20}, {30, 20}), (Ends{{0, 20}, {100, 20}}));
    EXPECT_EQ(ends({10, 20}, {10, 30}), (Ends{{10, 0}, {10, 50}}));
    // Here y is x - 10, so the line enters at the bottom at x = 10 and leaves at the top at x =
    // 60, before it reaches the right edge.
    EXPECT_EQ(ends({20, 10}, {30, 20}), (Ends{{10, 0}, {60, 50}}));
    EXPECT_EQ(ends({0, 40}, {10, 30}), (Ends{{0, 40}, {40, 0}}));
    // On a vertical line one x has no single y, so the question is refused with an exception.
    EXPECT_THROW(ScreenLine({10, 20}, {10, 30}).GetY(10), std::domain_error);
}

}  // namespace
}  // namespace game
