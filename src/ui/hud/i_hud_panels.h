#pragma once

namespace game {

// The panels at the sides of the screen.
class IHudPanels {
public:
    virtual ~IHudPanels() = default;
    virtual void HideAll() = 0;
    virtual void ShowAll() = 0;
};

}  // namespace game
