/*
 * Tests the animator through small XML controllers that are written to disk and loaded for each
 * case. An object tree with a sprite and a panel is animated, and a listener on its root records
 * the clip events. Time moves either through the frame loop or by a direct Update, which also
 * allows a step of zero that merely applies the pose. Several tests check the number of awake
 * animators as well, since one with nothing left to play should cost no work per frame.
 */
#include "engine/animation/animator.h"

#include "engine/animation/clip_events.h"
#include "engine/graphics/sprite_renderer.h"
#include "engine/scene/template.h"
#include "engine/ui/canvas_group.h"
#include "engine/ui/layout/frame.h"
#include "support/engine_fixture.h"

using namespace engine;

namespace {

// Receives the clip events and notes them in the order they arrive. Reaction must be set before an
// event calls React, because calling an empty std::function throws.
struct ClipListener : Component {
    std::string Heard;
    std::function<void()> Reaction;
    void HearWord(std::string_view word) { Heard += std::string(word) + " "; }
    void HearNumber(int number) { Heard += std::to_string(number) + " "; }
    void React() { Reaction(); }
};

class AnimatorTest : public EngineTest {
protected:
    Animator& Make(const std::string& states, const std::string& component = "Animator") {
        Content.Write("animators/test.xml", "<Animator>\n" + states + "</Animator>");
        Object& root = Template("test", "<Object name='Root'><" + component + R"( Controller="test"/>
            <Object name="Body" position="1 2" scale="2 2"><SpriteRenderer Sprite="fx/star"/></Object>
            <Object name="Panel"><Frame Offset="0 10"/><CanvasGroup/></Object></Object>)")
                           .Copy();
        Body = root.FindBelow("Body");
        Listener = &root.Add<ClipListener>();
        return *root.Get<Animator>();
    }
    // Returns what was heard and clears it, so each check sees only the events since the last one.
    std::string Heard() { return std::exchange(Listener->Heard, {}); }
    float BodyX() const { return Body->LocalPosition().X; }
    static size_t Awake() { return Playback::Current().AwakeCount(); }

    Object* Body = nullptr;
    ClipListener* Listener = nullptr;
};

// Slide has no length of its own and lasts until its last key, one second. Its keys are added to
// the place where Body rests, so x runs from 1 to 11.
const std::string kIdleAndSlide = R"(<State name="Idle"/>
    <State name="Slide" next="Idle"><Move of="Body" x="linear 0:0 1:10"/></State>)";

TEST_F(AnimatorTest, LayersPlaySideBySideAndKeepApart) {
    Animator& animator = Make(kIdleAndSlide + R"(<Layer><State name="Rest"/>
        <State name="Jolt" next="Rest"><Move of="Body" y="linear 0:0 2:4"/></State></Layer>)");
    // A state can be triggered by its own name without declaring a parameter, and Play finds the
    // layer from the state's name.
    animator.SetTrigger("Slide");
    animator.Play("Jolt");
    Loop.RunFor(0.5f);
    // Halfway through Slide, x is 1 + 5 = 6. Jolt is a quarter through its two seconds, so y is 2
    // + 1 = 3.
    EXPECT_NEAR(BodyX(), 6, 0.01);
    EXPECT_NEAR(Body->LocalPosition().Y, 3, 0.01);
    Loop.RunFor(1);
    EXPECT_EQ(animator.State(), "Idle");
    EXPECT_EQ(animator.State(1), "Jolt");
    EXPECT_NEAR(animator.NormalizedTime(1), 0.75, 0.01);
    Loop.RunFor(1);
    EXPECT_EQ(Body->LocalPosition().XY(), Vector2(1, 2));
    EXPECT_EQ(Awake(), 0u);

    // Both layers are refused on loading: one leads to a state of another layer, the other moves
    // the same x as Slide. Layers can only keep apart if neither happens.
    for (const char* layer : {R"(<Layer><State name="Rest" next="Idle"/></Layer>)",
                              R"(<Layer><State name="Rest"><Move of="Body" x="1"/></State></Layer>)"})
        EXPECT_THROW(Make(kIdleAndSlide + layer), TemplateError) << layer;
}

TEST_F(AnimatorTest, PlaysATriggeredStateThenGivesThePoseBackAndSleeps) {
    Animator& animator = Make(kIdleAndSlide);
    // The handlers still hear "+Idle", because the first state is entered in the first frame and
    // not on creation.
    animator.StateEntered.Add([&](std::string_view state) { Listener->HearWord("+" + std::string(state)); });
    animator.StateExited.Add([&](std::string_view state) { Listener->HearWord("-" + std::string(state)); });
    Loop.RunFor(0.1f);
    EXPECT_EQ(Awake(), 0u);

    // The move happens while the animator sleeps, so 3 becomes the new resting place: 3 + 5 = 8
    // halfway, and exactly 3 again at the end.
    Body->SetLocalPosition({3, 0});
    animator.SetTrigger("Slide");
    Loop.RunFor(0.5f);
    EXPECT_NEAR(BodyX(), 8, 1e-3);
    Loop.RunFor(0.6f);
    EXPECT_EQ(BodyX(), 3);
    EXPECT_EQ(Heard(), "+Idle -Idle +Slide -Slide +Idle ");
    EXPECT_EQ(Awake(), 0u);
    EXPECT_EQ(Log.Take(), "");
}

TEST_F(AnimatorTest, AnimatesEveryKindOfValue) {
    Animator& animator = Make(R"(<State name="All">
        <Scale of="Body" y="linear 0:1 1:2"/> <Rotate of="Body" keys="30"/> <Tint of="Body" keys="0:#000000 1:#FF0000"/>
        <Fade of="Body" keys="0.25"/> <Set of="Body" member="SpriteRenderer.Sprite" keys="0:fx/leaf 0.4:fx/puff"/>
        <Set of="Body" member="SpriteRenderer.Order" keys="linear 0:0 1:8"/> <Set of="Body" member="SpriteRenderer.Size.Y" keys="7"/>
        <Set of="Body" member="SpriteRenderer.enabled" keys="false"/> <Active of="Body" keys="0:true 0.5:false"/>
        <Fade of="Panel" keys="linear 0:0 1:1"/> <Move of="Panel" y="-4"/>
        <Set of="Panel" member="CanvasGroup.Interactable" keys="0:false 1:true"/></State>)");
    animator.Play("All", 0.5f);
    // A step of zero applies the pose at 0.5 without moving time on.
    animator.Update(0);
    const auto& picture = *Body->Get<SpriteRenderer>();
    const auto& group = *animator.Owner().GetBelow<CanvasGroup>();
    // Scale keys multiply the resting scale: 2 * 1.5 = 3. Move keys are added, so the panel's
    // offset below is 10 - 4 = 6.
    EXPECT_EQ(Body->LocalScale(), Vector3(2, 3, Body->LocalScale().Z));
    EXPECT_EQ(Body->LocalRotation(), 30);
    // Tint and Fade share one colour: Tint sets red, green and blue, and Fade the alpha. On a
    // panel, Fade goes to its CanvasGroup instead.
    EXPECT_EQ(picture.Tint, (Color{0.5f, 0, 0, 0.25f}));
    // Sprites and switches cannot be blended, so they keep the last key that was reached: the one
    // at 0.4 for the sprite, the one at 0 for Interactable.
    EXPECT_EQ(picture.Sprite.Name(), "fx/puff");
    EXPECT_EQ(picture.Order, 4);
    EXPECT_EQ(picture.Size, (Vector2{1, 7}));
    EXPECT_FALSE(picture.IsEnabled() || Body->IsSwitchedOn() || group.Interactable);
    EXPECT_EQ(group.Alpha, 0.5f);
    EXPECT_EQ(group.Owner().Get<Frame>()->Offset, (Vector2{0, 6}));

    // Rebind gives back the values from before the animation, including the switches that were
    // turned off.
    animator.Rebind();
    EXPECT_EQ(picture.Tint, Color{});
    EXPECT_TRUE(picture.IsWorking() && group.Interactable);
    EXPECT_EQ(Log.Take(), "");
}

TEST_F(AnimatorTest, CrossFadesFromThePoseThatIsShown) {
    Animator& animator = Make(R"(<State name="Far"><Move of="Body" x="10"/></State> <State name="Home" fade="1"/>)");
    Loop.RunFor(0.1f);
    animator.SetTrigger("Home");
    Loop.RunFor(0.5f);
    // The fade belongs to the state being entered. It starts from the shown x of 11 and after half
    // of its second is midway to 1, at 6.
    EXPECT_NEAR(BodyX(), 6, 1e-3);
    Loop.RunFor(0.6f);
    EXPECT_EQ(BodyX(), 1);
    EXPECT_EQ(Awake(), 0u);
}

TEST_F(AnimatorTest, FollowsConditionsAndTheOrderOfTriggers) {
    Animator& animator = Make(R"(<Float name="Glow"/> <Bool name="Busy" value="true"/>
        <State name="Idle"><Go to="Shine" when="Glow above 0.5; not Busy"/></State>
        <State name="Shine" trigger=""/> <State name="A"/> <State name="B" trigger="Second; Other"/>)");
    // Lets a few frames pass before reading the state, because triggers and conditions take effect
    // in an update.
    auto settled = [&] { return Loop.RunFor(0.1f), animator.State(); };
    animator.SetFloat("Glow", 1);
    // Both parts of the condition must hold, and Busy starts as true.
    EXPECT_EQ(settled(), "Idle");
    animator.SetBool("Busy", false);
    EXPECT_EQ(settled(), "Shine");
    // Other leads to B, but A was set later, and that is where the animator ends up.
    animator.SetTrigger("Other");
    animator.SetTrigger("A");
    EXPECT_EQ(settled(), "A");
    animator.SetTrigger("Second");
    // Second is dropped before any update has seen it.
    animator.ResetTriggers();
    EXPECT_EQ(settled(), "A");

    // The empty trigger attribute takes away the trigger that a state has by its name. The second
    // attempt is not logged again.
    for (int i = 0; i < 2; ++i) animator.SetTrigger("Shine");
    EXPECT_EQ(Log.Take(), "error: animators/test.xml on Test/Root: there is no parameter Shine\n");
}

TEST_F(AnimatorTest, SendsEachEventOnceARound) {
    Animator& animator = Make(R"(<State name="Round" loop="true" length="1">
            <Event call="HearWord" text="end"/> <Event at="0" call="HearWord" text="start"/>
            <Event at="0.5" call="HearNumber" number="5"/></State>
        <State name="Once" length="1"><Event call="HearWord" text="done"/></State>)");
    // 1.6 seconds are one full round and the first 0.6 of the next. An event without a time comes
    // at the end of the round.
    Loop.RunFor(1.6f);
    EXPECT_EQ(Heard(), "start 5 end start 5 ");
    animator.AddEndEvent("Once", "HearNumber");
    animator.Play("Once");
    // One frame of 30 seconds jumps far past the end of the state. Its end events must still come,
    // and the update after it must not send them again.
    Loop.RunFrame(30);
    animator.Update(1);
    EXPECT_EQ(Heard(), "done 0 ");
}

TEST_F(AnimatorTest, AnEventMayDoAnythingToItsAnimator) {
    const std::function<void(Animator&)> reactions[] = {
        [](Animator& animator) { animator.Owner().Destroy(); },
        [](Animator& animator) { animator.Owner().SetActive(false); },
        [](Animator& animator) { animator.Play("Other"); },
        [](Animator& animator) { animator.Controller = {}, animator.Rebind(), animator.SetEnabled(false); },
    };
    for (const auto& reaction : reactions) {
        // One update of 0.5 passes both events. Whatever the first one does to the animator, the
        // second belongs to a state that is over and must not be heard. The Ref stands in for a
        // plain reference because one of the reactions destroys the object.
        Ref<Animator> animator = Make(R"(<State name="First" length="1"><Event at="0.1" call="React"/>
            <Event at="0.2" call="HearWord" text="late"/></State> <State name="Other"/>)");
        Listener->Reaction = [&] { reaction(*animator); };
        animator->Update(0.5f);
        // Heard is read before further frames run, since the listener sits on the object that may
        // have been destroyed.
        EXPECT_EQ(Heard(), "");
        Loop.RunFor(0.1f);
        EXPECT_EQ(Awake(), 0u);
    }
    EXPECT_EQ(Log.Take(), "");
}

TEST_F(AnimatorTest, SwitchingOffFreezesAndHidingResets) {
    Animator& animator = Make(kIdleAndSlide);
    animator.Play("Slide", 0.2f);
    animator.Update(0);
    animator.SetEnabled(false);
    Loop.RunFor(2);
    // Disabling keeps the pose at 1 + 2 = 3 and does not go back to the resting place.
    EXPECT_NEAR(BodyX(), 3, 1e-3);
    animator.SetEnabled(true);
    animator.SetSpeed(2);
    Loop.RunFor(0.1f);
    // At double speed, 0.1 seconds move the clip from 0.2 to 0.4, so x is 1 + 4 = 5.
    EXPECT_NEAR(BodyX(), 5, 1e-3);

    // The round that keeps the state comes first, because the other one resets it and leaves no
    // Slide to keep.
    for (bool keeps : {true, false}) {
        animator.KeepsState = keeps;
        animator.Owner().SetActive(false);
        animator.Owner().SetActive(true);
        EXPECT_EQ(animator.State(), keeps ? "Slide" : "Idle");
        EXPECT_NEAR(BodyX(), keeps ? 5 : 1, 1e-3);
    }
}

TEST_F(AnimatorTest, ASimpleClipWaitsUntilItIsPlayed) {
    auto& clip = static_cast<SimpleClip&>(
        Make(R"(<State name="In"><Move of="Body" x="linear 0:5 1:0"/></State>)", "SimpleClip"));
    Loop.RunFor(0.5f);
    EXPECT_EQ(BodyX(), 1);
    // Rewind and Sample show the first key, 1 + 5 = 6, without starting the clip.
    clip.Rewind();
    clip.Sample();
    EXPECT_EQ(BodyX(), 6);
    clip.Play();
    Loop.RunFor(0.4f);
    // Stop leaves the pose as it is: after 0.4 seconds the key value is 3, so x stays at 4.
    clip.Stop();
    Loop.RunFor(1);
    EXPECT_NEAR(BodyX(), 4, 1e-3);
}

TEST_F(AnimatorTest, FaultsNameTheirLine) {
    const std::pair<std::string, std::string> cases[] = {
        {"<State name='A' next='B'/>", "there is no state B"},
        {"<State name='A' lop='true'/>", "State has no attribute lop"},
        {"<State name='A'><Go to='A' when='Mood'/></State>", "there is no parameter Mood"},
        {"<State name='A'><Fade keys='1:0 0:1'/></State>", "\"1:0 0:1\" does not fit keys"},
        {"<State name='A'><Set member='Camera.Zoom' keys='1'/></State>", "Camera has no member Zoom"},
        {"<State name='A'><Event call='Nobody'/></State>", "no class has Nobody in its CLIP_EVENTS"},
    };
    for (const auto& [states, reason] : cases) {
        try {
            Make(states);
            // Reached only if the faulty controller was loaded without an exception.
            ADD_FAILURE() << states;
        } catch (const TemplateError& error) {
            EXPECT_EQ(error.what(), "animators/test.xml:2: " + reason);
        }
    }
}

}  // namespace

// Makes these methods callable by name from an Event. A method that is not listed here is refused
// when the controller is loaded.
CLIP_EVENTS(ClipListener, HearWord, HearNumber, React)
