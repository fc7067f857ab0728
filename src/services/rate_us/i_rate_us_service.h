#pragma once

namespace game {

// When to ask the player for a rating.
class IRateUsService {
public:
    virtual ~IRateUsService() = default;
    // For each level that is loaded, and before it is left.
    virtual void Initialize() = 0;
    virtual void Clear() = 0;
    virtual void Update(float seconds) = 0;

    // The prompt has opened; its button was pressed.
    virtual void SetCooldown() = 0;
    virtual void SetRated() = 0;
};

class IRateUsWindows {
public:
    virtual ~IRateUsWindows() = default;
    // When nothing else is shown.
    virtual void QueuePrompt() = 0;
};

}  // namespace game
