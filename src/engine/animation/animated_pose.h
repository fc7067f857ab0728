#pragma once

#include <vector>

#include "engine/animation/channel_target.h"

namespace engine {

struct AnimationTrack;
struct AnimatorData;
struct AnimatorState;

// The values that one animator has taken over. It takes each from the objects when a state first animates it, and gives
// it back once no state does; all others stay free for code and tweens.
class AnimatedPose {
public:
    // From now on the state's tracks are shown; what is shown now is where a cross-fade starts.
    void Begin(const AnimatorData& data, const AnimatorState& state, Object& root);
    // `blend` runs from 0 to 1 over the cross-fade.
    void Show(float time, float blend);
    // Gives everything back at once.
    void Release();

private:
    struct Value {
        ChannelTarget Target;
        const AnimationChannel* Channel = nullptr;
        const AnimationTrack* Track = nullptr;  // none while it fades back
        bool IsTaken = false;
        bool IsStepped = false;
        float Own = 0;
        float From = 0;
    };
    static void Show(Value& value, float time, float blend);

    std::vector<Value> _values;  // by channel
};

}  // namespace engine
