#pragma once

namespace game {

// What the characters make on order.
class ICharacterProductService {
public:
    virtual ~ICharacterProductService() = default;
    // Lengthens the time in which an order gives two products by so many seconds.
    virtual void BoostProduction(int duration) = 0;
    virtual bool IsBoostedProduction() const = 0;
    // The seconds of rest after an order.
    virtual int GetCharacterCooldown() const = 0;
};

}  // namespace game
