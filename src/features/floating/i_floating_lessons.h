#pragma once

#include <vector>

namespace engine {
class Object;
}

namespace game {

class FloatingView;

// What tutorials ask of the floating gifts.
class IFloatingLessons {
public:
    virtual ~IFloatingLessons() = default;

    virtual std::vector<FloatingView*> Views() const = 0;
    // Null for a floating that carries an ad.
    virtual engine::Object* GiftObjectOf(FloatingView& view) const = 0;
    // Whether a gift is far enough on the screen to be tapped.
    virtual bool IsGiftInSight() const = 0;
};

}  // namespace game
