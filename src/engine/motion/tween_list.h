#pragma once

#include <vector>

#include "engine/motion/tween_node.h"

namespace engine {

// The tweens of a frame loop, stepped in the order in which they were made.
class TweenList {
public:
    TweenList() = default;
    ~TweenList();
    TweenList(const TweenList&) = delete;
    TweenList& operator=(const TweenList&) = delete;

    void Add(TweenNode& tween);
    void Step(const FrameClock& clock);
    void KillOn(const Tracked& owner);
    size_t Size() const { return _tweens.size(); }

private:
    void DropEnded();
    std::vector<TweenNode*> _tweens;
    std::vector<TweenNode*> _ended;
};

}  // namespace engine
