#pragma once

namespace game {

// What the characters produce.
class ICharacterProductService {
public:
    virtual ~ICharacterProductService() = default;
    // Adds this many seconds to the time in which an order gives two products.
    virtual void BoostProduction(int duration) = 0;
    virtual bool IsBoostedProduction() const = 0;
    // How many seconds a character rests after an order.
    virtual int GetCharacterCooldown() const = 0;
};

}  // namespace game
