#pragma once

namespace game {

// What the visual of a house offers besides being an EntityViewVisual.
class IHouseViewVisual {
public:
    virtual void SetHighlightState(bool isLit, bool isAnimated) = 0;

protected:
    ~IHouseViewVisual() = default;
};

}  // namespace game
