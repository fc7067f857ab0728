#pragma once

#include <vector>

#include "engine/animation/channel_target.h"

namespace engine {

struct AnimationTrack;
struct AnimatorData;
struct AnimatorState;

// The values that an animator controls. It takes a value over when a state first animates it, and gives it back when no
// state does. All other values are free for code and tweens.
class AnimatedPose {
public:
    // Starts to show the state's tracks. A cross-fade starts from what is shown now.
    void Begin(const AnimatorData& data, const AnimatorState& state, Object& root);
    // `blend` runs from 0 to 1 over the cross-fade.
    void Show(float time, float blend);
    // Gives all values back at once.
    void Release();

private:
    struct Value {
        ChannelTarget Target;
        const AnimationChannel* Channel = nullptr;
        const AnimationTrack* Track = nullptr;  // null while the value fades back
        bool IsTaken = false;
        bool IsStepped = false;
        float Own = 0;
        float From = 0;
    };
    static void Show(Value& value, float time, float blend);

    std::vector<Value> _values;  // by channel
};

}  // namespace engine
