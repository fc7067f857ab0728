#pragma once

namespace engine {
class Object;
}

namespace game {

// The part of the HUD that puts some of its buttons away. Whoever wants to point at one has it taken out first.
class IHudDrawer {
public:
    // A button or a part of one, put away or not. From now on it stays outside, until the next level is loaded.
    // Anything else is left alone.
    virtual void TakeOut(engine::Object& element) = 0;

protected:
    ~IHudDrawer() = default;
};

}  // namespace game
