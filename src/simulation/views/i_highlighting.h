#pragma once

namespace game {

// Sparkles now and then, to draw the eye.
class IHighlighting {
public:
    virtual bool CanHighlight() const = 0;
    virtual bool IsHighlighting() const = 0;
    virtual void PlayHighlighting(float seconds) = 0;

protected:
    ~IHighlighting() = default;
};

}  // namespace game
