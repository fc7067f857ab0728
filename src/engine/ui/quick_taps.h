#pragma once

#include <optional>
#include <vector>

#include "engine/scene/object.h"

namespace engine {

// Quick taps on one place are all for what took the first of them, until the finger has rested: none is for what that
// first one has brought there, and which nobody has seen yet. Whoever taps on and on means what he sees there, unless
// it costs. Decided when the finger comes down.
class QuickTaps {
public:
    void Press(Vector2 place);

    // Whether the last press on this place is for the taker, which then has it. What was hidden meanwhile isn't the
    // same any more.
    bool AreFor(Object& taker, Vector2 place, bool costs = false);

    // The same button now stands below something new: the next page.
    void TurnPage();

    // Where a finger has just tapped, on whatever.
    void Release(Vector2 place);
    std::optional<Vector2> JustTapped() const;

private:
    // An object as it was shown then: once hidden, it isn't the same any more.
    struct Shown {
        Ref<Object> Thing = {};
        uint32_t TimesHidden = 0;
        bool operator==(const Shown&) const = default;
    };
    struct Series {
        Vector2 Place;
        double LastPress = 0;
        std::optional<Shown> Taker = {};
        Shown Refused = {};  // what lies there now, and since when he taps on it in vain
        double RefusedSince = 0;
    };

    Series& At(Vector2 place);

    std::vector<Series> _series;
    Vector2 _lastTap;
    double _lastTapAt = -1;
};

}  // namespace engine
