#pragma once

namespace game {

// Tells the player that all workers are busy, and shows him where.
class IWorkerToasts {
public:
    virtual ~IWorkerToasts() = default;
    virtual void ShowNoFreeWorkersBubble() = 0;
    virtual void ShowNotEnoughFreeWorkersBubble() = 0;
};

}  // namespace game
