#pragma once

namespace game {

class LevelObjectView;

// What tutorials ask of the airships.
class IAirShipLessons {
public:
    virtual ~IAirShipLessons() = default;

    // Both are null when there is none.
    virtual LevelObjectView* FirstAirShip() const = 0;
    virtual LevelObjectView* FirstPurchasedIsland() const = 0;
    // Taps on the paid islands.
    virtual void SetInputLock(bool isLocked) = 0;
};

class NoAirShipLessons final : public IAirShipLessons {
public:
    LevelObjectView* FirstAirShip() const override { return nullptr; }
    LevelObjectView* FirstPurchasedIsland() const override { return nullptr; }
    void SetInputLock(bool) override {}
};

}  // namespace game
