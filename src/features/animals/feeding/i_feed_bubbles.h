#pragma once

namespace game {

class GameEntity;

// The bubbles with which animals ask for food.
class IFeedBubbles {
public:
    virtual ~IFeedBubbles() = default;

    // False while the animal has no view on the board yet.
    virtual bool CanShow(const GameEntity& animal) const = 0;
    virtual void SetFeedState(const GameEntity& animal, bool isHungry) = 0;
};

}  // namespace game
