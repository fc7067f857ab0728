/*
 * Feeds fingers, mouse, keys and window events into the input state and checks what a frame makes
 * of them. Calls to Feed only queue up between frames; Next runs one frame and writes its touches
 * as text, so each expected string stands for exactly one frame. The positions fit a screen of 540
 * by 960, where an x such as 535 or 538 lies at the edge that a holding hand touches. The last
 * test sends SDL events through a window instead of calling the feed.
 */
#include "engine/input/input.h"

#include <SDL.h>

#include "engine/device/device.h"
#include "engine/input/window_events.h"
#include "engine/strings/format.h"
#include "engine/window/window.h"
#include "support/engine_fixture.h"

using namespace engine;

namespace {

class InputTest : public EngineTest {
protected:
    // The touches of the next frame.
    std::string Next() {
        // The names are picked by the phase's number, so they must stand in the order of the enum.
        constexpr const char* kPhases[] = {"began", "moved", "still", "ended"};
        Loop.RunFrame(0.02f);
        std::string text;
        for (const Touch& t : State.Touches()) {
            text += Format("{0} {1} at {2},{3} by {4}; ", t.FingerId, kPhases[static_cast<int>(t.Phase)], t.Position.X,
                           t.Position.Y, t.Delta.X);
        }
        return text;
    }

    Input& State = Input::Current();
    InputFeed& Feed = State.Feed;
};

TEST_F(InputTest, FingersKeepTheOrderInWhichTheyWentDown) {
    Feed.FingerDown(1, {20, 20});
    Feed.FingerDown(0, {50, 20});
    EXPECT_EQ(Next(), "1 began at 20,20 by 0; 0 began at 50,20 by 0; ");
    Feed.FingerMove(0, {60, 20});
    // Two moves within a frame become one: from 50 to 80 is 30.
    Feed.FingerMove(0, {80, 20});
    EXPECT_EQ(Next(), "1 still at 20,20 by 0; 0 moved at 80,20 by 30; ");
    Feed.FingerUp(1, {15, 20});
    EXPECT_EQ(Next(), "1 ended at 15,20 by -5; 0 still at 80,20 by 0; ");
    Feed.CutShort();
    EXPECT_EQ(Next(), "0 ended at 80,20 by 0; ");
    EXPECT_EQ(Next(), "");
}

// Both taps arrive before a single frame has run. They are spread over four frames, so that a
// beginning and its end never share one.
TEST_F(InputTest, NoTapIsTooQuickToBeSeen) {
    for (float x : {1.f, 2.f}) {
        Feed.FingerDown(0, {x, 0});
        Feed.FingerUp(0, {x, 0});
    }
    for (const char* frame :
         {"0 began at 1,0 by 0; ", "0 ended at 1,0 by 0; ", "0 began at 2,0 by 0; ", "0 ended at 2,0 by 0; "}) {
        EXPECT_EQ(Next(), frame);
    }
}

TEST_F(InputTest, AHandThatHoldsTheDeviceEndsWhenAFingerPlays) {
    Feed.FingerDown(0, {538, 300});
    Next();
    EXPECT_EQ(State.SecondsAtRest(), 0);
    Loop.RunFor(1);
    EXPECT_GT(State.SecondsAtRest(), 0) << "whatever waits for a pause needn't wait for the hand";
    Feed.FingerDown(1, {270, 480});
    // The resting touch is ended as cancelled first, and the new finger begins a frame later.
    EXPECT_EQ(Next(), "0 ended at 538,300 by 0; ");
    EXPECT_TRUE(State.Touches()[0].IsCancelled);
    EXPECT_EQ(Next(), "1 began at 270,480 by 0; ");
    EXPECT_EQ(State.SecondsAtRest(), 0);
    // Once its touch is cancelled, the hand's later moves and its lifting must leave no trace.
    Feed.FingerMove(0, {500, 300});
    Feed.FingerUp(0, {500, 300});
    EXPECT_EQ(Next(), "1 still at 270,480 by 0; ");

    Feed.FingerDown(2, {520, 300});
    // This finger moves 40 at a time with pauses of 0.3 seconds, up to 460. Having moved, it stays
    // a finger even after a full second of rest, and fingers 1, 2 and 3 all count.
    for (float y = 300; y < 500; y += 40) {
        Feed.FingerMove(2, {520, y});
        Loop.RunFor(0.3f);
    }
    Loop.RunFor(1);
    Feed.FingerDown(3, {270, 480});
    Next();
    EXPECT_EQ(State.TouchCount(), 3) << "a thumb that scrolls there is no such hand";
}

TEST_F(InputTest, TheBallOfAThumbThatPlaysCountsForNothing) {
    // Both go down before the same frame. The touch at the edge still begins, but is cancelled in
    // the next frame, before the other one begins.
    Feed.FingerDown(0, {535, 300});
    Feed.FingerDown(1, {270, 480});
    EXPECT_EQ(Next(), "0 began at 535,300 by 0; ");
    EXPECT_EQ(Next(), "0 ended at 535,300 by 0; ");
    EXPECT_TRUE(State.Touches()[0].IsCancelled);
    EXPECT_EQ(Next(), "1 began at 270,480 by 0; ");
    // While a finger plays in the middle, a touch at the edge never even begins.
    Feed.FingerDown(2, {535, 300});
    Feed.FingerUp(2, {535, 300});
    EXPECT_EQ(Next(), "1 still at 270,480 by 0; ");
    Feed.FingerUp(1, {270, 480});
    Feed.FingerDown(2, {535, 300});
    EXPECT_EQ(Next(), "1 ended at 270,480 by 0; 2 began at 535,300 by 0; ") << "alone it is a finger";
}

TEST_F(InputTest, WithControlTheMousePinches) {
    Feed.KeyDown(Key::Control);
    Feed.MouseMove({300, 480});
    Feed.MouseDown();
    Feed.MouseMove({400, 480});
    // The second finger mirrors the mouse through the middle: 540 - 300 = 240. The move to 400
    // came after the press, so it waits for the next frame.
    EXPECT_EQ(Next(), "0 began at 300,480 by 0; 1 began at 240,480 by 0; ");
    EXPECT_FALSE(State.IsHeld(MouseButton::Left));
    EXPECT_EQ(Next(), "0 moved at 400,480 by 100; 1 moved at 140,480 by -100; ");
    // Control is released first, yet the pinch lasts until the mouse button goes up.
    Feed.KeyUp(Key::Control);
    Feed.MouseUp();
    EXPECT_EQ(Next(), "0 ended at 400,480 by 0; 1 ended at 140,480 by 0; ");
    EXPECT_FALSE(State.Touches()[0].IsCancelled);
    EXPECT_TRUE(State.Touches()[1].IsCancelled) << "nobody taps what lies opposite";

    Feed.KeyDown(Key::Control);
    // 5 and its mirror 535 both lie at an edge, where real fingers could be taken for hands.
    Feed.MouseMove({5, 480});
    Feed.MouseDown();
    EXPECT_EQ(Next(), "0 began at 5,480 by 0; 1 began at 535,480 by 0; ") << "these are no hands";
    Feed.MouseUp();
    Feed.KeyUp(Key::Control);
    Next();
    Feed.MouseDown();
    Next();
    EXPECT_TRUE(State.IsHeld(MouseButton::Left)) << "and nothing waits for them";
}

TEST_F(InputTest, TheWindowsEventsReachInputAndDevice) {
    Window window({.Size = {540, 960}, .Hidden = true});
    WindowEvents events(window, State, Device::Current());
    std::vector<bool> pauses;
    Device::Current().PauseChanged.Add([&](bool paused) { pauses.push_back(paused); });
    // Taking the event by value allows a temporary to be passed; SDL copies it into its queue.
    auto push = [](SDL_Event event) { SDL_PushEvent(&event); };
    Next();

    push({.wheel = {.type = SDL_MOUSEWHEEL, .preciseY = 2}});
    push({.key = {.type = SDL_KEYDOWN, .keysym = {.sym = SDLK_k}}});
    push({.button = {.type = SDL_MOUSEBUTTONDOWN, .button = SDL_BUTTON_LEFT, .x = 30, .y = 59}});
    Next();
    // The window counts rows from the top and input from the bottom: 959 - 59 = 900.
    EXPECT_EQ(State.MousePosition(), (Vector2{30, 900}));
    EXPECT_EQ(State.Wheel().Y, 2);
    EXPECT_TRUE(State.WentDown(MouseButton::Left));
    EXPECT_TRUE(State.WentDown(Key::K));

    State.WantsText = true;
    SDL_SetClipboardText("Ян");
    push({.key = {.type = SDL_KEYDOWN, .keysym = {.sym = SDLK_v, .mod = KMOD_LCTRL}}});
    Next();
    EXPECT_EQ(State.Strokes().back().Text, "Ян");

    push({.type = SDL_APP_WILLENTERBACKGROUND});
    push({.type = SDL_APP_DIDENTERFOREGROUND});
    push({.type = SDL_QUIT});
    Next();
    // No event for the button's release was pushed: going to the background ends what was held.
    EXPECT_TRUE(State.WentUp(MouseButton::Left));
    EXPECT_EQ(State.Wheel().Y, 0);
    EXPECT_EQ(pauses, (std::vector{true, false}));
    EXPECT_EQ(Device::Current().CurrentWish(), Device::Wish::Quit);
}

}  // namespace
