#include "engine/input/input.h"
#include "engine/text/text_block.h"
#include "engine/ui/canvas_group.h"
#include "engine/ui/widgets/label.h"
#include "engine/ui/widgets/text_field.h"
#include "support/scripted_finger.h"
#include "support/ui_fixture.h"
#include "ui/buttons/hold_button.h"
#include "ui/effects/animated_text.h"
#include "ui/effects/bounce_effect_controller.h"
#include "ui/help/dynamic_help_step_controller.h"

using namespace engine;
using namespace game;

namespace {

using SmallWidgetsTest = UiTest;

TEST_F(SmallWidgetsTest, AHoldFiresOnceAndMayTakeTheClickAway) {
    struct Case {
        std::string IgnoresClick;
        float Seconds;
        bool IsLocked;
        std::string Heard;
    };
    for (const Case& c : {Case{"true", 1.2f, false, "hold "}, Case{"false", 0.7f, false, "hold click "},
                          Case{"true", 0.3f, false, "click "}, Case{"false", 0.7f, true, ""}}) {
        Object& root =
            Make(R"(<Object> <Canvas/> <HoldButton _ignoreClickOnHold=")" + c.IgnoresClick + "\"/> </Object>");
        auto& button = *root.Get<HoldButton>();
        std::string heard;
        button.onHold.Add([&] { heard += "hold "; });
        button.Clicked.Add([&] { heard += "click "; });
        ScriptedFinger finger;
        finger.Press(root);
        if (c.IsLocked) root.Add<CanvasGroup>().Interactable = false;
        Loop.RunFor(c.Seconds);
        finger.Lift();
        EXPECT_EQ(heard, c.Heard);
        root.Destroy();
        Loop.RunFor(1);  // otherwise the next press would be the second half of a double tap
    }
}

TEST_F(SmallWidgetsTest, EscapeClosesWhatAFingerCouldClose) {
    Object& root = Make(R"(<Object> <Canvas/>
        <Object name="Close" template="ui/close_button"/>
        <Object name="Field" template="ui/text_field"> <Frame Anchor="Bottom"/> </Object>
        <Object name="PassesOn" template="windows/battle_pass/any_press"/>
        <Object name="Cover" active="false"> <Frame Margin="0"/> <Button/> </Object> </Object>)");
    int closed = 0;
    root.FindBelow("Close")->Get<Button>()->Clicked.Add([&] { ++closed; });
    auto press = [&] {
        Input::Current().Feed.KeyDown(Key::Escape);
        Input::Current().Feed.KeyUp(Key::Escape);
        Loop.RunFor(0.1f);
        return closed;
    };
    EXPECT_EQ(press(), 1);
    root.FindBelow("Cover")->SetActive(true);
    EXPECT_EQ(press(), 1) << "something covers it";
    root.FindBelow("Cover")->SetActive(false);
    root.FindBelow("Field")->Get<TextField>()->Activate();
    EXPECT_EQ(press(), 1) << "this ends the typing";
    EXPECT_EQ(press(), 2);
}

TEST_F(SmallWidgetsTest, ATextFadesInByCharactersAndCanBeHurried) {
    Object& root = Make(R"(<Object> <Canvas/> <Label Text="ab de"/>
        <AnimatedText text="." characterDelay="0.05" characterAppearTime="0.2"/> </Object>)");
    auto& text = *root.Get<AnimatedText>();
    auto alphaOf = [&](int i) { return root.Get<Label>()->Block().Characters()[i].Colors[2].A; };
    text.Animate();
    Loop.RunFor(0.22f);
    EXPECT_GT(alphaOf(0), 0.8f);
    EXPECT_EQ(alphaOf(4), 0);
    Loop.RunFor(0.18f);
    EXPECT_FALSE(text.IsFinished());
    Loop.RunFor(0.08f);
    EXPECT_TRUE(text.IsFinished());

    text.Animate();
    text.ForceFinish();
    Loop.RunFor(0.1f);
    EXPECT_TRUE(text.IsFinished());
    EXPECT_EQ(alphaOf(4), 1);

    root.Get<Label>()->Text = "";
    text.Animate();
    EXPECT_TRUE(text.IsFinished());
}

TEST_F(SmallWidgetsTest, AnEndlessBounceStopsAtItsOwnSize) {
    Object& root = Make(R"(<Object> <BounceEffectController targetTransform="." targetScale="2"/> </Object>)");
    auto& bounce = *root.Get<BounceEffectController>();
    int finished = 0;
    bounce.BounceFinished.Add([&] { ++finished; });
    bounce.Activate();
    Loop.RunFor(1.08f);
    EXPECT_GT(root.LocalScale().X, 1.5f);
    bounce.Stop();
    Loop.RunFor(0.08f);
    EXPECT_EQ(root.LocalScale(), kOne3);
    EXPECT_EQ(finished, 1);
}

TEST_F(SmallWidgetsTest, ChosenHelpStepsSkipAnUnknownIdAndAMissingDot) {
    Object& root = Make(R"(<Object> <DynamicHelpStepController>
          <_helpStepsData> <Step ID="A" StepPanel="#a"/> <Step ID="B" StepPanel="#b"/> </_helpStepsData>
          <_dotsData> <Dot StepDotBackground="#o" StepDot="#x"/> </_dotsData>
        </DynamicHelpStepController> <Object name="a"/> <Object name="b"/> <Object name="o"/> <Object name="x"/> </Object>)");
    auto shown = [&] {
        std::string names;
        for (const Object* child : root.Children()) names += child->IsActive() ? child->Name : "";
        return names;
    };
    auto& steps = *root.Get<DynamicHelpStepController>();
    steps.Setup(std::vector<std::string>{"B", "X", "A"});
    steps.ShowFirst();
    EXPECT_EQ(Log.Take(), "error: Help step with id X doesn't exist!\n");
    EXPECT_EQ(shown(), "box");
    steps.ShowNext();
    EXPECT_EQ(shown(), "ao");
    Log.Take();
    steps.ShowNext();
    EXPECT_EQ(Log.Take(), "error: No step with index 2. Total elements: 2\n");
    EXPECT_EQ(shown(), "ao");
}

}  // namespace
