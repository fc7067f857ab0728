#pragma once

namespace game {

// The scaffold of a finished house falls; nothing covers it meanwhile.
inline constexpr float kUnveilingSeconds = 1.4f;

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
