/*
 * Applies the tracks of an animator state to an object and gives the values back afterwards. Begin
 * binds the targets and notes where each blend starts, Show writes the mix for a given time, and
 * Release puts back what was taken. While IsTaken is set, Own keeps the value from before the
 * animation, even across several Begin calls. The pose holds pointers into the data and the state,
 * so both must outlive their use here.
 */
#include "engine/animation/animated_pose.h"

#include "engine/animation/animator_data.h"
#include "engine/math/interpolate.h"
#include "engine/strings/format.h"

namespace engine {
namespace {

// Positions, rotations and scales are animated relative to the object's own, so that one file fits many templates.
float Applied(AnimationChannel::Kind kind, float own, float animated) {
    using enum AnimationChannel::Kind;
    // An own X of 10 with 5 gives 15; an own scale of 2 with 1.5 gives 3.
    if (kind == X || kind == Y || kind == Rotation) return own + animated;
    return kind == ScaleX || kind == ScaleY ? own * animated : animated;
}

}  // namespace

void AnimatedPose::Begin(const AnimatorData& data, const AnimatorState& state, Object& root) {
    _values.resize(data.Channels.size());
    for (Value& value : _values) {
        value.Track = nullptr;
        value.IsTaken = value.IsTaken && value.Target.IsThere();
        // A value still under animation blends on from where it is now, so an interruption doesn't
        // make it jump.
        if (value.IsTaken) value.From = value.Target.Read();
    }
    for (const AnimationTrack& track : state.Tracks) {
        const AnimationChannel& channel = data.Channels[track.Channel];
        Value& value = _values[track.Channel];
        if (!value.Target.IsThere() && !value.Target.Bind(channel, root)) {
            if (!channel.IsOptional)
                data.Report(Format("{0} finds nothing to animate at \"{1}\"", state.Name, channel.Path), root);
            continue;
        }
        value.Channel = &channel;
        value.Track = &track;
        value.IsStepped = track.IsStepped;
        if (!track.Words.empty()) {
            // No word has the index -1, so the first Show writes one.
            value.From = -1;
        } else if (!std::exchange(value.IsTaken, true)) {
            // Own is read only when the value isn't taken yet; otherwise it would store an
            // animated value.
            value.From = value.Own = value.Target.Read();
        }
    }
}

void AnimatedPose::Show(float time, float blend) {
    // By index: showing or hiding an object may call back into this animator.
    for (size_t i = 0; i < _values.size(); ++i) Show(_values[i], time, blend);
}

void AnimatedPose::Show(Value& value, float time, float blend) {
    if ((!value.Track && !value.IsTaken) || !value.Target.IsThere()) return;
    if (value.Track && !value.Track->Words.empty()) {
        float word = value.Track->At(time);
        if (std::exchange(value.From, word) != word) value.Target.Write(value.Track->Words[static_cast<size_t>(word)]);
        return;
    }
    // Without a track, the value heads back to Own and is let go on arrival. IsStepped still holds
    // from its last track, so a stepped value jumps back.
    float aim = value.Track ? Applied(value.Channel->What, value.Own, value.Track->At(time)) : value.Own;
    bool hasArrived = blend >= 1 || value.IsStepped;
    if (hasArrived && !value.Track) value.IsTaken = false;
    value.Target.Write(hasArrived ? aim : Lerp(value.From, aim, SmoothStep(blend)));
}

void AnimatedPose::Release() {
    for (Value& value : _values) {
        value.Track = nullptr;
        // An animation that has hidden its own object doesn't show it again.
        if (value.IsTaken && value.Channel->What == AnimationChannel::Kind::Active && value.Channel->Path.empty())
            value.IsTaken = false;
    }
    // With no tracks left the time has no effect, and a blend of 1 restores Own at once.
    Show(0, 1);
}

}  // namespace engine
