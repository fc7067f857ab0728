/*
 * Plays small skeletons written as XML and checks the quads that reach the draw list, so posing,
 * blending, clipping and skins are tested by what is seen. The fixture writes a skeleton, puts it
 * on an object at (100, 100) and hands it to each test. Time moves either through the frame loop,
 * or directly with Advance and SetTrackTime when only the pose matters.
 */
#include "engine/skeleton/skeleton.h"

#include "engine/graphics/graphics.h"
#include "engine/graphics/sprite_ref.h"
#include "engine/render/draw_list.h"
#include "engine/scene/template.h"
#include "support/engine_fixture.h"

using namespace engine;

namespace {

class SkeletonTest : public EngineTest {
protected:
    // The file must be written before the template is copied, because the component looks up
    // "test" by name. No skin is chosen here, and "plain", the first, applies. Only the hand shows
    // a picture at first, at x = 100 + 10.
    Skeleton& Make() {
        Content.Write("skeletons/test.xml", R"(<Skeleton>
            <Slot name="body"/> <Slot name="hand" parent="body" position="10 0" attachment="dot"/>
            <Skin name="plain"><Attachment name="dot" sprite="white"/><Attachment name="gone" sprite="transparent"/></Skin>
            <Skin name="ghost"><Attachment name="dot" sprite="transparent"/></Skin>
            <Animation name="turn" length="1">
                <Slot name="body" rotation="linear 0:0 1:180"/> <Event name="half" at="0.5"/></Animation>
            <Animation name="blink" length="1"><Slot name="hand" frames="dot; gone"/><Event name="go" at="0"/></Animation>
        </Skeleton>)");
        return Template("test", "<Object layer='Overlay' position='100 100'><Skeleton Data='test'/></Object>")
            .CopyAs<Skeleton>();
    }
    // Collects the current scene anew at each call, so a changed pose shows up without running a
    // frame.
    static std::vector<Quad> Shown() {
        DrawList& list = Graphics::Current().Collect();
        std::vector<Quad> quads(list.QuadCount());
        list.WriteSorted(quads.data());
        return quads;
    }
    // Initialised after the base class, whose Content and scene Make needs.
    Skeleton& Figure = Make();
};

TEST_F(SkeletonTest, AQueuedAnimationWaitsForTheRoundToEnd) {
    std::string heard;
    Figure.EventReached.Add([&](std::string_view name) { heard += std::string(name) + " "; });
    Figure.Completed.Add([&](std::string_view name) { heard += "(" + std::string(name) + ") "; });
    Figure.SetAnimation(0, "turn", true);
    // Ends 0.2 s into the second round. The queued animation waits for that round to end at 2.0 s,
    // so after one more second "blink" stands at 2.2 - 2.0 = 0.2 s.
    Loop.RunFor(1.2f);
    Figure.AddAnimation(0, "blink", false);
    Loop.RunFor(1);
    EXPECT_EQ(Figure.AnimationOn(0), "blink");
    EXPECT_NEAR(Figure.TrackTime(0), 0.2f, 1e-3);
    Loop.RunFor(3);
    EXPECT_EQ(heard, "half (turn) half (turn) go (blink) ");
    // Once the last animation without a loop has ended, nothing may stay awake and cost time in
    // each frame.
    EXPECT_EQ(Playback::Current().AwakeCount(), 0u);
    EXPECT_THROW(Figure.SetAnimation(0, "dance", true), std::invalid_argument);
}

TEST_F(SkeletonTest, TheNextAnimationBlendsIn) {
    Content.Write("skeletons/soft.xml", R"(<Skeleton mix="0.2"><Slot name="body" attachment="dot"/>
        <Skin name="plain"><Attachment name="dot" sprite="white"/></Skin>
        <Animation name="left" length="1"><Slot name="body" x="0:-10"/></Animation>
        <Animation name="right" length="1"><Slot name="body" x="0:10" alpha="0:0.2"/></Animation></Skeleton>)");
    Figure.Data = SkeletonRef("soft");
    Figure.SetAnimation(0, "left", true);
    Figure.Advance(0.5f);
    Figure.SetAnimation(0, "right", true);
    // The mix lasts 0.2 s, so the steps of 0.1 s show its start, middle and end. Halfway, x is
    // between 90 and 110, and the opacity is (1 + 0.2) / 2 * 255 = 153.
    for (auto [x, opacity] : {std::pair(90, 255), {100, 153}, {110, 51}}) {
        EXPECT_NEAR(Shown().at(0)[0].X, x, 0.6);
        EXPECT_NEAR(Shown().at(0)[0].Opacity, opacity, 1);
        Figure.Advance(0.1f);
    }
}

TEST_F(SkeletonTest, JointsCarryTheirSlots) {
    Figure.FlipX = true;
    EXPECT_NEAR(Shown().at(0)[0].X, 90, 0.6);
    Figure.SetAnimation(0, "turn", false);
    // Half of the turn is 90 degrees, which carries the hand from beside the body to 10 above it.
    // The flip does not change that height.
    Figure.SetTrackTime(0, 0.5f);
    EXPECT_NEAR(Shown().at(0)[0].Y, 110, 0.6);
    Figure.MaterialOverrides[std::string(Figure.Materials().at(0).Name())] = MaterialRef("Grey");
    EXPECT_EQ(Shown().at(0)[0].Grey, 255);
}

TEST_F(SkeletonTest, ASlotCutsWhatHangsOnIt) {
    // The lower edge of the clip lies at y = 0. The coin sinks from 20 to -20: at first it is
    // whole, at 0.5 s its centre is on the edge and half its height is left, and at the end it is
    // outside and gives no quad at all.
    Content.Write("skeletons/slit.xml", R"(<Skeleton>
        <Slot name="slit" position="10 0" clip="-100 0 200 50"/> <Slot name="coin" parent="slit" attachment="dot"/>
        <Skin name="plain"><Attachment name="dot" sprite="white"/></Skin>
        <Animation name="sink" length="1"><Slot name="coin" y="linear 0:20 1:-20"/></Animation></Skeleton>)");
    Figure.Data = SkeletonRef("slit");
    Figure.SetAnimation(0, "sink", false);
    const float height = Shown().at(0)[2].Y - Shown().at(0)[0].Y;
    Figure.SetTrackTime(0, 0.5f);
    EXPECT_NEAR(Shown().at(0)[2].Y - Shown().at(0)[0].Y, height / 2, 0.1);
    Figure.SetTrackTime(0, 1);
    EXPECT_TRUE(Shown().empty());
    Figure.Clipping = false;
    EXPECT_EQ(Shown().size(), 1u);
}

TEST_F(SkeletonTest, FramesAttachmentsAndSkinsChooseThePicture) {
    Figure.SetAnimation(1, "blink", true);
    // Two frames share one second, so 0.6 s falls into the second, "gone", whose transparent
    // sprite draws nothing.
    Figure.Advance(0.6f);
    EXPECT_TRUE(Shown().empty());
    Figure.ClearTrack(1);
    Figure.SetAttachment("body", "dot");
    EXPECT_EQ(Shown().size(), 2u);
    // Takes the extra picture off the body again; the hand keeps the one from its setup.
    Figure.SetToSetupPose();
    EXPECT_EQ(Shown().size(), 1u);
    Figure.SetSkin("ghost");
    EXPECT_TRUE(Shown().empty());
}

}  // namespace
