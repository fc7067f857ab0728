/*
 * Runs visual effects frame by frame and checks the values that they leave on their objects: the
 * path of a jump, the delayed switching off of an animator, the tint of a skeleton and the area of
 * an emitter. Several cases start a second effect before the first has ended, to see which of them
 * wins.
 */
#include "engine/scene/template.h"
#include "engine/skeleton/skeleton.h"
#include "engine/ui/widgets/slider.h"
#include "framework/effects/skeleton_tint.h"
#include "framework/effects/tween_utils.h"
#include "support/engine_fixture.h"

namespace game {
namespace {

using namespace engine;
using FrameworkEffectsTest = EngineTest;

TEST_F(FrameworkEffectsTest, AJumpFollowsItsCurveAndEndsWithItsObject) {
    Object& item = Scene.Add("Item");
    item.SetPosition({2, 0});
    // Halfway through, the straight move from {2, 0} to {6, 2} is at {4, 1}. The curve is at its
    // top of 1 there, so the whole height of 3 is added, which gives {4, 4}.
    Tween jump = DoJumpMove(item, {6, 2}, 1, 3, *Curve::Parse("linear 0:0 0.5:1 1:0")).Ease(Ease::Linear);
    Loop.RunFrame(0.5f);
    EXPECT_EQ(item.Position(), Vector3(4, 4));
    item.Destroy();
    // One more frame, in which the tween finds its object gone.
    Loop.RunFrame(0.1f);
    EXPECT_FALSE(jump.IsActive());
}

TEST_F(FrameworkEffectsTest, ANewTriggerPutsOffTheSwitchingOff) {
    auto& animator = Scene.Add("Item").Add<Animator>();
    animator.SetEnabled(false);
    Tween first = SetTrigger(animator, "Click", 1);
    Loop.RunFor(0.6f);
    // Given the first tween, which would switch the animator off at 1 second. The new one does so
    // at 1.6, so the animator is still on at 1.2 and off at 1.8.
    SetTrigger(animator, "Click", 1, first);
    Loop.RunFor(0.6f);
    EXPECT_TRUE(animator.IsEnabled());
    Loop.RunFor(0.6f);
    EXPECT_FALSE(animator.IsEnabled());
}

TEST_F(FrameworkEffectsTest, TintsReuseOneCopyAndOutlastAnEarlierReset) {
    Content.Write("skeletons/doll.xml",
                  R"(<Skeleton material="Default"><Slot name="body"/><Skin name="default"/></Skeleton>)");
    Template source("doll", R"(<Object><Skeleton Data="doll"/></Object>)");
    auto& skeleton = source.CopyAs<Skeleton>();
    const Color red{1, 0, 0, 1};

    UpdateSkeletonMaterial(skeleton, red);
    MaterialRef copy = skeleton.MaterialOverrides.at("Default");
    EXPECT_EQ(copy->Tint, red);
    // The tint goes to a copy, so the skeleton's own material keeps its colour.
    EXPECT_NE(skeleton.Materials().at(0)->Tint, red);

    ResetSkeletonMaterial(skeleton, 1);
    Loop.RunFor(0.5f);
    // Pure red has no green, so any green shows that the reset is under way.
    EXPECT_GT(copy->Tint.G, 0);
    UpdateSkeletonMaterial(skeleton, red, 0.2f);
    // Runs past the moment when the earlier reset would have ended. Had it gone on, the copy would
    // have lost its tint or been taken away.
    Loop.RunFor(1);
    EXPECT_EQ(skeleton.MaterialOverrides.at("Default"), copy);
    EXPECT_EQ(copy->Tint, red);

    ResetSkeletonMaterial(skeleton, 0.2f);
    Loop.RunFor(0.3f);
    EXPECT_TRUE(skeleton.MaterialOverrides.empty());
}

TEST_F(FrameworkEffectsTest, AnEmitterCoversTheFilledPartOfItsBar) {
    Template source("bar", R"(<Object><Canvas/><Object name="Bar"><Slider Value="0.25"/>
        <Object name="Sparks"><Frame Offset="0 7" Size="10 10"/><ParticleSystem Area="400 10"/>
            <ParticleToProgressBarFitter progressbar="#Bar" particleSystem="." rectTransform="."/>
        </Object></Object></Object>)");
    Object& sparks = *source.Copy().FindBelow("Sparks");
    Loop.RunFor(0.1f);
    // A quarter of the width of 400 is 100, and its middle is at 50. The height of 7 stays, and
    // the scale across becomes 0.25.
    EXPECT_EQ(Frame::Of(sparks).AnchoredPosition(), (Vector2{50, 7}));
    EXPECT_EQ(sparks.LocalScale(), Vector3(0.25f, 1, 1));
}

}  // namespace
}  // namespace game
