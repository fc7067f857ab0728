#pragma once

#include "engine/math/vector.h"
#include "engine/ui/shown.h"

namespace engine {

// A player decides on both taps of a double tap at once. So the second one only counts for the target of the first, and
// not for anything that the first has opened or uncovered in the same place.
class QuickTaps {
public:
    // Whether a press that begins there now counts for the thing.
    bool MayBeFor(const Object& thing, Vector2 place) const;
    // Whether a press that begins now doesn't follow quickly upon another one.
    bool IsCalm() const;
    // Remembers what has taken the press that begins there now.
    void GiveTo(Object& taker, Vector2 place);
    // A finger was lifted.
    void Lift();

    // The target of the last press now shows another page or mode, or was paid: a second tap doesn't count for it,
    // either.
    void TurnPage() { _taker = nullptr; }

private:
    Vector2 _place;
    double _pressedAt = -1;
    double _liftedAt = -1;
    Shown _taker;
};

}  // namespace engine
