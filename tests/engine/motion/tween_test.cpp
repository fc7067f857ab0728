/*
 * Checks single tweens and sequences by running a FrameLoop with chosen frame times. Making a
 * tween only registers it; the loop's frames start it, step it and run its callbacks, unless
 * Complete or Kill is called directly. The fixture's Go animates _value, and Say makes callbacks
 * that append to _said, so a test can compare both the value and the order of events. Sequences is
 * another name for the same fixture, which groups the tests of combined tweens.
 */
#include "engine/motion/tween.h"

#include <gtest/gtest.h>

#include <cmath>
#include <stdexcept>
#include <string>
#include <vector>

#include "engine/log/log.h"
#include "engine/loop/frame_loop.h"
#include "engine/motion/sequence.h"
#include "engine/motion/tween_list.h"

namespace {

using namespace engine;
using Texts = std::vector<std::string>;

// An owner for BoundTo that a test can destroy while its tweens still run.
struct Thing : Tracked {};

class Tweens : public testing::Test {
protected:
    // Animates the value linearly.
    Tween Go(float to, float seconds) {
        // The value is fetched through a function because the start is read when the tween begins,
        // not when it is made.
        return Animate([this] { return _value; }, [this](float value) { _value = value; }, to, seconds)
            .Ease(Ease::Linear);
    }
    std::function<void()> Say(std::string text) {
        return [this, text] { _said.push_back(text); };
    }

    FrameLoop _loop;
    float _value = 0;
    Texts _said;
};
using Sequences = Tweens;

TEST_F(Tweens, DoNothingInsideTheCallThatMakesThem) {
    // Even a tween of no length waits for the next frame, so callbacks can still be attached after
    // the call that makes it.
    Tween tween = Go(5, 0).OnStart(Say("start")).OnStep(Say("step")).OnComplete(Say("complete")).OnKill(Say("kill"));
    EXPECT_TRUE(_said.empty());
    EXPECT_EQ(_value, 0);
    _loop.RunFrame(0.1f);
    EXPECT_EQ(_value, 5);
    EXPECT_EQ(_said, (Texts{"start", "step", "complete", "kill"}));
    EXPECT_TRUE(tween.IsComplete());
    EXPECT_FALSE(tween.IsActive());
}

TEST_F(Tweens, StartFromTheValueAfterTheDelay) {
    Go(10, 1).Delay(0.5f).OnStart(Say("start"));
    _value = 4;
    _loop.RunFrame(0.25f);
    EXPECT_TRUE(_said.empty());
    _value = 6;
    // After 0.75 seconds in all, 0.25 of them lie behind the delay. A quarter of the way from 6 to
    // 10 is 7; starting from the earlier 4 would give 5.5.
    _loop.RunFrame(0.5f);
    EXPECT_EQ(_said, Texts{"start"});
    EXPECT_FLOAT_EQ(_value, 7);
}

TEST_F(Tweens, TakeTheirTimeFromTheFrameThatMadeThem) {
    // The tween is made in the middle of a frame of 0.4 seconds, which doesn't count for it. The
    // flag keeps the second frame from making another.
    _loop.On(Phase::Update, [this, made = false]() mutable {
        if (!made) Go(1, 1);
        made = true;
    });
    _loop.RunFrame(0.4f);
    EXPECT_EQ(_value, 0);
    _loop.RunFrame(0.4f);
    EXPECT_FLOAT_EQ(_value, 0.4f);
}

TEST_F(Tweens, EndInTheFrameInWhichTheirTimeIsOver) {
    for (float seconds : {0.1f, 0.3f, 0.7f, 1.0f, 2.5f}) {
        Tween tween = Go(1, seconds);
        int frames = 0;
        // Adding 0.1f again and again gathers rounding errors. A sum that stays just below the end
        // must not cost one more frame.
        for (; !tween.IsComplete(); ++frames) _loop.RunFrame(0.1f);
        EXPECT_EQ(frames, std::lround(seconds * 10)) << seconds;
    }
}

TEST_F(Tweens, RepeatAndTurnBack) {
    struct {
        Tween (*Make)(Tween);
        Texts Values;
    } cases[] = {
        {[](Tween t) { return t.Repeat(2); }, {"2", "0", "2", "4"}},
        {[](Tween t) { return t.BackAndForth(2); }, {"2", "4", "2", "0"}},
        {[](Tween t) { return t.BackAndForth(); }, {"2", "4", "2", "0", "2"}},
        {[](Tween t) { return t.TimeScale(2); }, {"4"}},
        {[](Tween t) { return t.BySpeed(); }, {"1", "2", "3", "4"}},  // two a second
    };
    for (auto& c : cases) {
        _value = 0;
        // Each frame lasts half a second, so a tween to 4 in one second moves by 2. Under BySpeed
        // the number means units a second, so that case, known by its first value "1", gets 2 and
        // moves by 1 a frame.
        Tween tween = c.Make(Go(4, c.Values.size() == 4 && c.Values[0] == "1" ? 2 : 1));
        Texts values;
        for (size_t i = 0; i < c.Values.size(); ++i) {
            _loop.RunFrame(0.5f);
            values.push_back(std::to_string(std::lround(_value)));
        }
        EXPECT_EQ(values, c.Values);
        // The endless case would otherwise go on writing _value during the next one.
        tween.Kill();
    }
}

TEST_F(Tweens, IntegersAreCut) {
    std::vector<int> shown;
    Animate(0, 3, 1, [&](int value) { shown.push_back(value); }).Ease(Ease::Linear);
    // The steps give 0.9, 1.8 and 2.7, cut to 0, 1 and 2; only the end reaches 3.
    _loop.RunFor(1, 0.3f);
    EXPECT_EQ(shown, (std::vector<int>{0, 1, 2, 3}));
}

TEST_F(Tweens, FollowACurveBeyondTheTarget) {
    // The curve gives the share of the way: 1.5 of 10 is 15. Its last value counts too, so the
    // tween ends at 5 and not at its target.
    Go(10, 1).Ease(*Curve::Parse("linear 0:0 0.5:1.5 1:0.5"));
    _loop.RunFrame(0.5f);
    EXPECT_FLOAT_EQ(_value, 15);
    _loop.RunFrame(0.5f);
    EXPECT_FLOAT_EQ(_value, 5);
}

TEST_F(Tweens, KillStopsAndCompleteJumps) {
    Tween killed = Go(1, 1).OnComplete(Say("complete")).OnKill(Say("kill"));
    _loop.RunFrame(0.5f);
    killed.Kill();
    // Completing a killed tween does nothing: the value stays and no callback follows.
    killed.Complete();
    _loop.RunFrame(0.5f);
    EXPECT_EQ(_value, 0.5f);
    EXPECT_EQ(_said, Texts{"kill"});
    EXPECT_FALSE(killed.IsComplete());

    // Complete skips the remaining delay and acts at once, without a frame.
    Go(7, 1).Delay(3).OnComplete(Say("complete")).Complete();
    EXPECT_EQ(_value, 7);
    EXPECT_EQ(_said, (Texts{"kill", "complete"}));
}

TEST_F(Tweens, MayChangeEverythingInTheirCallbacks) {
    Tween self;
    // The kill callback replaces the very handle whose tween is just ending. The new tween is made
    // during a frame, so its "next" comes only in the following one.
    self = Go(1, 1).OnStep([&] { self.Kill(); }).OnKill([&] { self = Go(0, 0).OnComplete(Say("next")); });
    Tween other = Go(9, 1).OnStep([&] { other.Complete(); }).OnComplete(Say("other"));
    _loop.RunFrame(0.1f);
    EXPECT_EQ(_said, Texts{"other"});
    _loop.RunFrame(0.1f);
    EXPECT_EQ(_said, (Texts{"other", "next"}));
    EXPECT_EQ(_loop.Tweens().Size(), 0u);
}

TEST_F(Tweens, EndSilentlyWithTheirOwner) {
    auto owner = std::make_unique<Thing>();
    Tween tween = Go(1, 1).BoundTo(*owner).OnComplete(Say("complete")).OnKill(Say("kill"));
    After(0.1f, Say("late")).BoundTo(*owner);
    _loop.RunFrame(0.05f);
    owner.reset();
    _loop.RunFrame(2);
    EXPECT_FLOAT_EQ(_value, 0.05f);
    EXPECT_TRUE(_said.empty());
    EXPECT_FALSE(tween.IsActive());
}

TEST_F(Tweens, AreOverFromTheMomentTheirOwnerIsGone) {
    auto owner = std::make_unique<Thing>();
    Tween alone = Go(1, 1).BoundTo(*owner).OnKill(Say("alone"));
    Tween whole = Sequence().Append(Go(1, 1).BoundTo(*owner).OnKill(Say("part"))).OnKill(Say("whole"));
    owner.reset();
    EXPECT_FALSE(alone.IsActive());
    alone.Kill();
    // The sequence has no owner of its own and is still active, so its kill callback runs, while
    // the part whose owner is gone stays silent.
    whole.Kill();
    EXPECT_EQ(_said, Texts{"whole"});
}

TEST_F(Tweens, AreKilledByTheirOwnerPartsOfSequencesIncluded) {
    Thing one, two;
    Go(1, 1).BoundTo(one).OnKill(Say("alone"));
    Sequence().Append(Go(1, 1).BoundTo(one).OnKill(Say("part"))).Call(Say("end"));
    Tween kept = Go(1, 1).BoundTo(two);
    // Unlike the destruction of an owner, this does run the kill callbacks. The sequence keeps the
    // time of its killed part and still reaches "end" after one second.
    KillTweensOf(one);
    EXPECT_EQ(_said, (Texts{"alone", "part"}));
    _loop.RunFrame(1);
    EXPECT_EQ(_said, (Texts{"alone", "part", "end"}));
    EXPECT_TRUE(kept.IsComplete());
}

TEST_F(Tweens, AFailureEndsOnlyItsCallback) {
    int logged = 0;
    SetLogToConsole(false);
    LogHook hook([&](const LogEntry&) { ++logged; });
    auto fail = [] { throw std::runtime_error("broken"); };
    Go(1, 1).OnStep(fail).OnComplete(fail).OnComplete(Say("complete"));
    Tween broken = Animate(0.0f, 1.0f, 1, [](float) { throw std::runtime_error("broken"); });
    _loop.RunFrame(1);
    // The three log entries are one step, one completion and one failing setter. The second frame
    // shows that the tween with the failing setter isn't tried again.
    _loop.RunFrame(1);
    SetLogToConsole(true);
    EXPECT_EQ(_said, Texts{"complete"});
    EXPECT_EQ(logged, 3);
    EXPECT_FALSE(broken.IsActive());
}

TEST_F(Tweens, ADelayedCallMayIgnoreTheSpeedOfTheGame) {
    _loop.SetTimeScale(0.5f);
    // At half speed one second of the game takes two real ones, so this call comes a frame later
    // than the one on real time.
    After(1, Say("game"));
    After(1, Say("real")).OnRealTime();
    _loop.RunFrame(1);
    EXPECT_EQ(_said, Texts{"real"});
    _loop.RunFrame(1);
    EXPECT_EQ(_said, (Texts{"real", "game"}));
}

TEST_F(Sequences, RunTheirStepsInOrderWhateverTheFrameTime) {
    for (float frame : {0.01f, 0.25f, 10.0f}) {
        _said.clear();
        _value = 0;
        // The second tween fills 0 to 1 and the pause lasts until 1.5. The delayed tween then
        // starts at 2 and ends at 3, the joined call comes at 1.5 + 0.25 = 1.75, and the inserted
        // one at 1.25, although it is added last.
        Sequence sequence = Sequence()
                                .Call(Say("begin"))
                                .Append(Go(1, 0).OnComplete(Say("zero")))
                                .Append(Go(2, 1).OnComplete(Say("two")))
                                .Call(Say("between"))
                                .Wait(0.5f)
                                .Append(Go(3, 1).Delay(0.5f).OnStart(Say("three")))
                                .Join(After(0.25f, Say("joined")))
                                .CallAt(1.25f, Say("inserted"));
        EXPECT_FLOAT_EQ(sequence.Length(), 3);
        EXPECT_TRUE(_said.empty());
        _loop.RunFor(3, frame);
        EXPECT_EQ(_value, 3);
        EXPECT_TRUE(sequence.IsComplete());
        Texts expected{"begin", "zero", "two", "between", "inserted", "joined", "three"};
        if (frame == 10)
            // in a single step, each part runs to its end, in the order of the starts
            std::swap(expected[5], expected[6]);
        EXPECT_EQ(_said, expected) << frame;
    }
}

TEST_F(Sequences, BeginAnewInEveryRound) {
    Sequence().Call(Say("begin")).Wait(0.5f).Append(Go(1, 0.5f)).Append(Go(2, 1).OnComplete(Say("end"))).Repeat(2);
    std::vector<float> values;
    for (int i = 0; i < 8; ++i) {
        _loop.RunFrame(0.5f);
        values.push_back(_value);
    }
    // A round lasts two seconds. At its end the next one begins in the same frame and sets the
    // value back, so the fourth number is 0 and not 2; only the last round shows its end.
    EXPECT_EQ(values, (std::vector<float>{0, 1, 1.5f, 0, 0, 1, 1.5f, 2}));
    EXPECT_EQ(_said, (Texts{"begin", "end", "begin", "end"}));
}

TEST_F(Sequences, SwingBackAndForthAsOne) {
    Sequence().Append(Go(1, 1)).Append(Go(3, 1)).Ease(Ease::Linear).BackAndForth(2);
    std::vector<float> values;
    for (int i = 0; i < 8; ++i) {
        _loop.RunFrame(0.5f);
        values.push_back(_value);
    }
    // The second part starts from 1, so it passes 2 on its way to 3. The way back mirrors both
    // parts in reverse order.
    EXPECT_EQ(values, (std::vector<float>{0.5f, 1, 2, 3, 2, 1, 0.5f, 0}));
}

TEST_F(Sequences, CompleteRunsWhatIsLeft) {
    Tween sequence =
        Sequence().Call(Say("a")).Wait(1).Call(Say("b")).Append(Go(4, 1)).Call(Say("c")).OnComplete(Say("d"));
    _loop.RunFrame(0.5f);
    sequence.Complete();
    EXPECT_EQ(_said, (Texts{"a", "b", "c", "d"}));
    EXPECT_EQ(_value, 4);
}

TEST_F(Sequences, AreKilledByTheirOwnSteps) {
    Tween sequence;
    // The handle is declared beforehand so that the step can reach it. Killing must also stop the
    // steps due in the same frame.
    sequence = Sequence().Call([&] { sequence.Kill(); }).Call(Say("never")).OnComplete(Say("never"));
    _loop.RunFrame(1);
    EXPECT_TRUE(_said.empty());
}

TEST_F(Sequences, RefuseWhatCannotBePlayed) {
    Sequence sequence;
    // An endless part would leave no time at which a next step could start.
    EXPECT_THROW(sequence.Append(Go(1, 1).Repeat()), std::logic_error);
    Tween part = Go(1, 1);
    sequence.Append(part);
    // Once appended, a part belongs to the timeline, and a later change would shift what follows.
    // The sequence itself is closed as soon as it plays.
    EXPECT_THROW(part.Delay(1), std::logic_error);
    _loop.RunFrame(0.1f);
    EXPECT_THROW(sequence.Wait(1), std::logic_error);
}

TEST(Ease, StartsAtZeroAndEndsAtOne) {
    // Relies on InOutBounce being the last value and on the order of the enum: from 1 on, each
    // group of three begins with the slow start, followed by its mirror image.
    for (int i = 0; i <= static_cast<int>(Ease::InOutBounce); ++i) {
        auto ease = static_cast<Ease>(i);
        EXPECT_NEAR(Eased(ease, 0.0001f), 0, 0.02f) << i;
        EXPECT_NEAR(Eased(ease, 0.9999f), 1, 0.02f) << i;
        // An ease that starts slowly is the mirror image of the one that ends slowly.
        if (i % 3 != 1) continue;
        EXPECT_NEAR(Eased(ease, 0.3f), 1 - Eased(static_cast<Ease>(i + 1), 0.7f), 1e-5f) << i;
    }
    EXPECT_FLOAT_EQ(Eased(Ease::OutQuad, 0.5f), 0.75f);
    EXPECT_GT(Eased(Ease::OutBack, 0.7f), 1.05f);
}

}  // namespace
