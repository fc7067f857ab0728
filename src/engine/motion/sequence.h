#pragma once

#include <functional>

#include "engine/motion/tween.h"

namespace engine {

// Tweens, pauses and callbacks one after another or together, as one tween. Settings of the whole come last:
//
//     Sequence()
//         .Append(Animate(...))          after all that is there
//         .Join(Animate(...))            together with the step before
//         .Wait(0.2f)
//         .Call([this] { Open(); })
//         .BoundTo(*this).Repeat();
//
// Steps without length run in their order, a callback once in every round. Unlike a single tween it is linear unless it
// is given an ease, which then spans the whole. Keep a running one as a Tween.
class Sequence : public Tween {
public:
    Sequence();

    Sequence Append(const Tween& tween) const;
    Sequence Join(const Tween& tween) const;
    // Adds it at a time of the sequence, whatever else runs then.
    Sequence Insert(float at, const Tween& tween) const;
    Sequence Wait(float seconds) const;
    Sequence Call(std::function<void()> callback) const;
    Sequence CallAt(float at, std::function<void()> callback) const;

    // The length of one round in seconds.
    float Length() const { return static_cast<float>(Node().Length); }

private:
    Sequence Add(double at, const Tween& tween) const;
};

// Calls back later, never inside this function. Uses scaled time unless OnRealTime is set.
Sequence After(float seconds, std::function<void()> callback);

}  // namespace engine
