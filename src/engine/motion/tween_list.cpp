/*
 * Holds one reference to each added tween, advances those that stand alone once a frame, and lets
 * go of those that have ended or joined a sequence.
 */
#include "engine/motion/tween_list.h"

namespace engine {

TweenList::~TweenList() {
    // Goes by index, since destroying a callback may add a tween and move the vector's storage.
    for (size_t i = 0; i < _tweens.size(); ++i) _tweens[i]->Forget();
    for (TweenNode* tween : _tweens) tween->Release();
}

void TweenList::Add(TweenNode& tween) {
    tween.Hold();
    _tweens.push_back(&tween);
}

void TweenList::Step(const FrameClock& clock) {
    // Tweens that are created meanwhile begin in the next frame.
    size_t count = _tweens.size();
    for (size_t i = 0; i < count; ++i) {
        if (!_tweens[i]->IsPart()) _tweens[i]->Advance(clock);
    }
    DropEnded();
}

void TweenList::KillOn(const Tracked& owner) {
    for (size_t i = 0, count = _tweens.size(); i < count; ++i) _tweens[i]->KillOn(owner);
}

void TweenList::DropEnded() {
    size_t kept = 0;
    for (TweenNode* tween : _tweens) {
        bool runs = !tween->IsOver() && !tween->IsPart();
        if (runs)
            _tweens[kept++] = tween;
        else
            _ended.push_back(tween);
    }
    _tweens.resize(kept);
    // Destroying their callbacks may create and kill tweens.
    for (TweenNode* tween : _ended) {
        // A tween that has joined a sequence still runs there, so it keeps its callbacks and loses
        // only this list's hold.
        if (tween->IsOver()) tween->Forget();
        tween->Release();
    }
    _ended.clear();
}

}  // namespace engine
