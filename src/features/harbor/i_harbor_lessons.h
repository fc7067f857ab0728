#pragma once

namespace game {

class GameEntity;

// What tutorials ask of the harbor.
class IHarborLessons {
public:
    virtual ~IHarborLessons() = default;

    virtual void ShowBuoyMasks(GameEntity& harbor, bool areShown) = 0;
    // How many places for ships the harbor's window has.
    virtual int ShipViewCount() const = 0;
    // Shows the ship's present state. False if there is no ship in that place.
    virtual bool UpdateShipView(int shipIndex) = 0;
};

}  // namespace game
