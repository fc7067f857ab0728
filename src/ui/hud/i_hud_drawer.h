#pragma once

namespace engine {
class Object;
}

namespace game {

// The part of the HUD that puts buttons away into another one. Before you point at a button, have it taken out.
class IHudDrawer {
public:
    // "element" is a button or a part of one. It stays outside until the next level is loaded. Other elements are
    // ignored.
    virtual void TakeOut(engine::Object& element) = 0;

protected:
    ~IHudDrawer() = default;
};

}  // namespace game
