#pragma once

namespace game {

// How long it takes until the scaffold of a finished house has fallen. No window may cover that.
inline constexpr float kUnveilingSeconds = 1.4f;

// The functions for the visual of a house that EntityViewVisual doesn't have.
class IHouseViewVisual {
public:
    virtual void SetHighlightState(bool isActive, bool resetScale) = 0;
    virtual void PlayUpgradeAnimation() = 0;
    // Called when goods come out.
    virtual void PlaySpawn() = 0;
    // Counts from the previous rating to the present one.
    virtual void ShowRatingChange(int previousRating) = 0;

protected:
    ~IHouseViewVisual() = default;
};

}  // namespace game
