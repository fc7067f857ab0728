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

    // A finger has just tapped there, on something or on nothing that takes clicks.
    void Release(Vector2 place, Object* taker);
    std::optional<Vector2> JustTapped() const;
    // Whether that was at this place, on something that is gone by now: he can't mean what lay behind it.
    bool HasJustUncovered(Vector2 place) const;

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

    static bool AreNear(Vector2 place, Vector2 other);
    Series& At(Vector2 place);

    std::vector<Series> _series;
    Vector2 _lastTap;
    double _lastTapAt = -1;
    std::optional<Shown> _lastTaker;
};

}  // namespace engine
