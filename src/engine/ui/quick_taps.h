#pragma once

#include <vector>

#include "engine/scene/object.h"

namespace engine {

// Quick taps on one place are all for what took the first of them, until the finger has rested: none is for what that
// first one has brought there, and which nobody has seen yet. Decided when the finger comes down.
class QuickTaps {
public:
    void Press(Vector2 place);

    // Whether the last press on this place is for the taker, which then has it. What was hidden meanwhile isn't the
    // same any more. A price needs seconds of rest between its own taps; it is no longer the same when it has changed,
    // and needs longer than other things after what it wasn't: nobody has read it as soon as a finger can tap again.
    bool AreFor(Object& taker, Vector2 place, float rest = 0, size_t price = 0);

private:
    struct Series {
        Vector2 Place;
        double LastPress = -1;
        double Pause = 1;  // before that press, in seconds
        Ref<Object> Taker = {};
        uint32_t TimesHidden = 0;
        size_t Price = 0;
    };

    Series& At(Vector2 place);

    std::vector<Series> _series;
};

}  // namespace engine
