#pragma once

namespace game {

class GameEntity;

// What tutorials ask of the harbor.
class IHarborLessons {
public:
    virtual ~IHarborLessons() = default;

    virtual void ShowBuoyMasks(GameEntity& harbor, bool areShown) = 0;
    // Of the ships in the harbor's window.
    virtual int ShipViewCount() const = 0;
    // How many ships the harbor's window shows.
    virtual bool UpdateShipView(int shipIndex) = 0;
};

}  // namespace game
