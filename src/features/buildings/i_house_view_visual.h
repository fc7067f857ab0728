#pragma once

namespace game {

// What the visual of a house offers besides being an EntityViewVisual.
class IHouseViewVisual {
public:
    virtual void SetHighlightState(bool isActive, bool resetScale) = 0;
    virtual void PlayUpgradeAnimation() = 0;
    // Goods have come out.
    virtual void PlaySpawn() = 0;
    // Counts from that rating up to the present one.
    virtual void ShowRatingChange(int previousRating) = 0;

protected:
    ~IHouseViewVisual() = default;
};

}  // namespace game
