#include "engine/device/device.h"
#include "engine/graphics/camera.h"
#include "engine/graphics/graphics.h"
#include "engine/scene/define_component.h"
#include "support/scripted_finger.h"
#include "support/ui_fixture.h"
#include "ui/legacy/ui_root.h"
#include "ui/touch/touch_handlers.h"
#include "ui/touch/zoom_handlers.h"

using namespace engine;
using namespace game;

namespace legacy_and_touch_test {

struct Tapped : Component, ISceneTouchHandler {
    int Taps = 0;
    void OnClick() override { ++Taps; }
    RECORD_FROM(Component, Tapped)
};

}  // namespace legacy_and_touch_test

DEFINE_COMPONENT(legacy_and_touch_test::Tapped)

namespace legacy_and_touch_test {

using enum WindowOpenMethod;
using LegacyWindowsTest = UiTest;
using TouchTest = UiTest;

std::string StatesOf(UIRoot& root) {
    std::string states;
    for (auto* window : root.Owner().AllBelow<UIWindow>(true))
        states += "?<O>."[static_cast<int>(window->CurrentState)];
    return states;
}

TEST_F(LegacyWindowsTest, PopupsOfAGroupWaitInOrder) {
    std::string popups;
    for (std::string name : {"a", "b", "c"})
        popups +=
            R"(<Object name=")" + name + R"("> <UIWindow extensions="."/> <PopupExtension groupID="g"/> </Object>)";
    auto& root =
        *Make(R"(<Object> <UIRoot windows="#a; #b; #c" rootExtensions="." autoInit="true"/> <PopupRootExtension/>)" +
              popups + "</Object>")
             .Get<UIRoot>();
    for (const char* name : {"a", "c", "b"}) root.OpenWindow(name, OpenOnTop).Forget();
    EXPECT_EQ(StatesOf(root), "O<<");
    for (auto [closed, states] : {std::pair{"a", ".<O"}, {"c", ".O."}}) {
        root.CloseWindow(closed).Forget();
        Loop.RunFor(0.1f);
        EXPECT_EQ(StatesOf(root), states);
    }
    EXPECT_THROW(root.GetWindow("d"), std::invalid_argument);
}

TEST_F(LegacyWindowsTest, ATransitionHoldsTheClosingAndBlocksNothingOnceItIsHidden) {
    auto& root = *Make(R"(<Object> <UIRoot windows="#a; #b" autoInit="true"/>
        <Object name="a"> <UIWindow extensions="."/> <CanvasGroup/> <Animator Controller="fade"/>
            <AnimatorTransitionExtension animator="." openTriggerName="Open" closeTriggerName="Close" openDuration="5" closeDuration="0.5"/>
        </Object>
        <Object name="b"> <UIWindow/> </Object> </Object>)")
                      .Get<UIRoot>();
    root.OpenWindow("a", ClosePrevious).Forget();
    root.OpenWindow("b", ClosePrevious).Forget();
    Loop.RunFor(0.4f);
    EXPECT_EQ(StatesOf(root), ">O");
    Loop.RunFor(0.2f);
    EXPECT_EQ(StatesOf(root), ".O");
    root.OpenWindow("a", CloseAll).Forget();
    EXPECT_EQ(StatesOf(root), "O.");
}

TEST_F(TouchTest, APinchCountsInchesAndSilencesDragsAndOnlyTheNearestHearsATap) {
    Scene.Add("Camera").Add<Camera>();
    Device::Current().DotsPerInch = 0;
    Object& scene = Make(R"(<Object> <Object position="0 0 2"> <Collider/> <Tapped/> </Object>
        <Object position="0 0 1"> <Tapped/> <Object> <Collider/> </Object> </Object> </Object>)");
    Object& pad = Make(
        R"(<Object> <Canvas/> <NullGraphics/> <ZoomHandlers/> <TouchHandlers touchMask="Default" _sensitivity="2 1"/> </Object>)");
    auto& touch = *pad.Get<TouchHandlers>();
    float zoom = 0;
    pad.Get<ZoomHandlers>()->OnZoomEvent.Add([&](float step) { zoom += step; });
    Vector2 middle = Graphics::Current().ScreenPixels() / 2;

    ScriptedFinger first, second(1);
    first.Tap(middle);
    first.Press(middle).MoveBy({60, 0}, 3);
    EXPECT_FLOAT_EQ(touch.XAxis(), 40);
    second.Press(middle - Vector2{10, 0}).MoveBy({-132, 0}, 2);
    EXPECT_FLOAT_EQ(zoom, -0.5f);
    EXPECT_FLOAT_EQ(touch.XAxis(), 40);
    second.Lift();
    first.Lift();
    EXPECT_EQ(touch.XAxis(), 0);
    EXPECT_EQ(scene.Children()[0]->Get<Tapped>()->Taps * 10 + scene.Children()[1]->Get<Tapped>()->Taps, 1);
}

}  // namespace legacy_and_touch_test
