#pragma once

namespace game {

// A view that can sparkle to catch the player's eye.
class IHighlighting {
public:
    virtual bool CanHighlight() const = 0;
    virtual bool IsHighlighting() const = 0;
    virtual void PlayHighlighting(float seconds) = 0;

protected:
    ~IHighlighting() = default;
};

}  // namespace game
