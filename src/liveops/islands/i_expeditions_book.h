#pragma once

namespace game {

class UiWindowBase;

// The window from which the player travels to an event's island.
class IExpeditionsBook {
public:
    virtual ~IExpeditionsBook() = default;
    // With no expedition selected. Its travel button closes the travel window too.
    virtual void Open(UiWindowBase& travelWindow) = 0;
};

}  // namespace game
