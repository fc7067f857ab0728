/*
 * Plays tweens and callbacks along one time line, as a tween of its own. The methods of Sequence
 * place steps at times in seconds, and the node keeps them sorted and grows its length to cover
 * them. While it runs, Show turns a round and a fraction into a position, and PlayTo brings every
 * step to that position. A callback may end the sequence at any step, so the loops that play check
 * IsOver.
 */
#include "engine/motion/sequence.h"

#include <algorithm>
#include <stdexcept>

#include "engine/memory/block_vector.h"

namespace engine {
namespace {

// In seconds. Keeps rounding in the sums of times from holding back a callback at the very end of
// a round.
constexpr double kStepTolerance = 1e-6;

class SequenceNode final : public TweenNode {
public:
    // A tween or a callback.
    struct Step {
        double At = 0;
        // Held by the sequence from Add until DropSteps releases it.
        TweenNode* Part = nullptr;
        Callback Run;
        bool HasRun = false;  // in this round
    };

    SequenceNode() { Ease = engine::Ease::Linear; }
    ~SequenceNode() override { DropSteps(); }

    void Add(Step step, double length) {
        _lastStart = step.At;
        // A step inside the present length doesn't change it: 1 second added at 0.5 leaves a
        // length of 2 as it is.
        Length = std::max(Length, step.At + length);
        if (step.Part) step.Part->Hold();
        // upper_bound puts a step behind those with the same time, so they run in the order in
        // which they were added.
        _steps.insert(std::ranges::upper_bound(_steps, step.At, {}, &Step::At), std::move(step));
    }
    double LastStart() const { return _lastStart; }

    // Asks the parts too, since a part may be bound to the owner when the sequence isn't.
    void KillOn(const Tracked& owner) override {
        for (size_t i = 0; i < _steps.size(); ++i) {
            if (_steps[i].Part) _steps[i].Part->KillOn(owner);
        }
        TweenNode::KillOn(owner);
    }
    void Forget() override {
        TweenNode::Forget();
        for (const Step& step : _steps) {
            if (step.Part) step.Part->Forget();
        }
        DropSteps();
    }

protected:
    void TellKilled() override {
        TweenNode::TellKilled();
        for (const Step& step : _steps) {
            if (step.Part) step.Part->EndAsPart();
        }
    }
    // Finishes each round on the way, so that a long frame skips no callbacks. From round 0 to 2
    // it plays rounds 0 and 1 to their ends, then enters round 2. Going back, it plays each round
    // to its start.
    void Show(int round, double fraction) override {
        while (_round != round) {
            bool forwards = _round < round;
            PlayTo(PositionAt(_round, forwards ? 1 : 0));
            if (IsOver()) return;
            BeginRound(forwards ? _round + 1 : _round - 1);
        }
        PlayTo(PositionAt(round, fraction));
    }
    void ShowStart() override {
        BeginRound(0);
        // Needed for a sequence that turns back, because BeginRound leaves its parts where they
        // are.
        RewindParts();
    }

private:
    bool IsTurned(int round) const { return TurnsBack && round % 2 == 1; }
    double PositionAt(int round, double fraction) const {
        // In a turned round, time runs from the end: with length 4, a linear fraction of 0.25
        // gives position 3.
        if (IsTurned(round)) fraction = 1 - fraction;
        bool isEven = Ease == engine::Ease::Linear && !OwnEase;
        return Length * (isEven ? fraction : EasedAt(fraction));
    }
    void BeginRound(int round) {
        _round = round;
        for (Step& step : _steps) step.HasRun = false;
        // When it turns back, the next round begins where the last one ended, so the parts must
        // keep their state.
        if (!TurnsBack) RewindParts();
    }
    // The last step first: if two of them move the same thing, it ends where the first one began.
    void RewindParts() {
        for (size_t i = _steps.size(); i-- > 0;) {
            if (_steps[i].Part) _steps[i].Part->Rewind();
        }
        _position = 0;
    }
    void PlayTo(double position) {
        bool backwards = position < _position;
        _position = position;
        // Backwards, the last step comes first, so that later steps are undone before earlier
        // ones.
        for (size_t i = 0; i < _steps.size() && !IsOver(); ++i) {
            PlayStep(_steps[backwards ? _steps.size() - 1 - i : i], position);
        }
    }
    void PlayStep(Step& step, double position) {
        double at = position - step.At;
        if (!step.Part) {
            // A callback waits until the position reaches its time, from above in a turned round.
            // In a sequence of length 3, a callback at 1 then runs when the position has fallen to
            // 1.
            if (step.HasRun || (IsTurned(_round) ? at > kStepTolerance : at < -kStepTolerance)) return;
            // Set before the call, so that a callback that completes the sequence doesn't run
            // itself again.
            step.HasRun = true;
            Call(step.Run);
        } else if (at < -kStepTolerance) {
            step.Part->Rewind();
        } else if (!step.Part->IsAtEnd() || at < step.Part->Total()) {
            // The clamp plays a part to its end even if a frame jumps over it: a part of 0.5
            // seconds at 1 gets 0.5 at position 3. Parts already at their end are left alone from
            // then on.
            step.Part->Seek(std::clamp(at, 0.0, step.Part->Total()));
        }
    }
    void DropSteps() {
        // Destroying their callbacks may call this sequence.
        BlockVector<Step> steps = std::move(_steps);
        for (const Step& step : steps) {
            if (step.Part) step.Part->Release();
        }
    }

    BlockVector<Step> _steps;  // in order of time
    // Start of the step added last, not of the latest one in time. Join uses it.
    double _lastStart = 0;
    double _position = 0;
    int _round = 0;
};

}  // namespace

Sequence::Sequence() : Tween(StartTween(new SequenceNode)) {}

Sequence Sequence::Add(double at, const Tween& tween) const {
    auto& sequence = static_cast<SequenceNode&>(OpenNode());
    TweenNode& part = tween.OpenNode();
    if (part.IsOver()) throw std::logic_error("a tween that has ended can't join a sequence");
    if (&part == &sequence) throw std::logic_error("a sequence can't be part of itself");
    if (part.Rounds < 0) throw std::logic_error("a tween without end can't join a sequence: nothing would follow it");
    // Comes after all checks, so a refused tween can still be used by itself.
    part.JoinSequence();
    sequence.Add({at, &part, nullptr}, part.Total());
    return *this;
}

// Starts at the end of the whole, not of the step added last: after a step from 0 to 3 and a short
// one inserted at 1, it starts at 3.
Sequence Sequence::Append(const Tween& tween) const { return Add(Node().Length, tween); }
Sequence Sequence::Join(const Tween& tween) const { return Add(static_cast<SequenceNode&>(Node()).LastStart(), tween); }
Sequence Sequence::Insert(float at, const Tween& tween) const { return Add(at, tween); }
Sequence Sequence::Wait(float seconds) const {
    // A pause only makes the sequence longer. A negative one counts as 0.
    static_cast<SequenceNode&>(OpenNode()).Add({Node().Length}, std::max(seconds, 0.0f));
    return *this;
}
Sequence Sequence::Call(std::function<void()> callback) const {
    return CallAt(static_cast<float>(Node().Length), std::move(callback));
}
Sequence Sequence::CallAt(float at, std::function<void()> callback) const {
    // Has no length itself, but a time past the end extends the sequence to it.
    static_cast<SequenceNode&>(OpenNode()).Add({at, nullptr, std::move(callback)}, 0);
    return *this;
}

Sequence After(float seconds, std::function<void()> callback) {
    return Sequence().Wait(seconds).Call(std::move(callback));
}

}  // namespace engine
