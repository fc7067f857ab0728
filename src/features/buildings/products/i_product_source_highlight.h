/*
 * Turns the marking of product sources on or off.
 */
#pragma once

namespace game {

class IProductSourceHighlight {
public:
    virtual ~IProductSourceHighlight() = default;
    virtual void Switch(bool isOn) = 0;
};

}  // namespace game
