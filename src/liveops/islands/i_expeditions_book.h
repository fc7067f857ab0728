#pragma once

namespace game {

class UiWindowBase;

// The window from which the player travels to an event's island.
class IExpeditionsBook {
public:
    virtual ~IExpeditionsBook() = default;
    // Opens the book with no expedition selected. Travelling from it closes travelWindow, too.
    virtual void Open(UiWindowBase& travelWindow) = 0;
};

}  // namespace game
