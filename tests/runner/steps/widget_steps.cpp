#include "engine/input/input.h"
#include "engine/strings/format.h"
#include "runner/scenario.h"

using namespace engine;

// Types into the field that was tapped last, and replaces its text.
STEP("type") {
    constexpr int kLongestText = 100;
    Require(Input::Current().WantsText, "no field takes text: tap one first");
    InputFeed& feed = Input::Current().Feed;
    auto press = [&](Key key) {
        feed.KeyDown(key);
        feed.KeyUp(key);
    };
    press(Key::End);
    // Repeats the key as when it is held.
    for (int i = 0; i < kLongestText; ++i) feed.KeyDown(Key::Backspace);
    feed.KeyUp(Key::Backspace);
    scenario.Run.Frames(4);
    feed.Type(step.Word());
    scenario.Run.Frames(2);
}

// Drags the list in the middle of the screen until the object is there, or the list has ended.
STEP("scroll to") {
    constexpr int kMostDrags = 30;
    std::string name = step.Word();
    Vector2Int size = Input::Current().ScreenSize();
    const Vector2 middle{size.X / 2.0f, size.Y / 2.0f};
    const float stride = size.Y / 4.0f;
    for (int drags = 0; drags < kMostDrags; ++drags) {
        float before = scenario.Hands.Find(name).Y;
        if (std::abs(middle.Y - before) < stride / 2) return;
        scenario.Hands.Drag(middle, middle + Vector2{0, std::clamp(middle.Y - before, -stride, stride)});
        scenario.Run.Wait(0.6f);
        if (std::abs(scenario.Hands.Find(name).Y - before) < stride / 8) return;
    }
    Require(false, Format("\"{0}\" is too far down", name));
}
