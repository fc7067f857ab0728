#pragma once

#include <optional>
#include <vector>

#include "engine/scene/object.h"

namespace engine {

// Whose a press is: it belongs to what he could have seen there when he decided on it.
//
// The second half of a double tap was decided on with the first. So quick taps on one place are all for what took the
// first of them, until the finger has rested, and not for what that one has brought there or uncovered. Whoever taps on
// and on means what he sees there, unless it costs. Decided when the finger comes down.
class QuickTaps {
public:
    // How long he takes, in seconds.
    static constexpr double kDoubleTap = 0.41;  // at most, from the lift to the next press
    static constexpr double kLook = 0.2;        // to see what has changed
    static constexpr double kReading = 0.6;     // what it costs
    static constexpr double kSurprised = 1;     // what has come up where he taps

    // A finger has come down. Tells when he decided on that: as a second half, with the press before.
    double Press(Vector2 place);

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
        double PressedAt = 0;
        double DecidedAt = 0;
        double TouchedAt = 0;  // pressed or lifted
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
