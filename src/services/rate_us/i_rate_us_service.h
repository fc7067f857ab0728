#pragma once

namespace game {

// Decides when the player is asked to rate the game.
class IRateUsService {
public:
    virtual ~IRateUsService() = default;
    // Called for each level that is loaded, and before it is left.
    virtual void Initialize() = 0;
    virtual void Clear() = 0;
    virtual void Update(float seconds) = 0;

    // Call these when the prompt has opened, and when its button was pressed.
    virtual void SetCooldown() = 0;
    virtual void SetRated() = 0;
};

class IRateUsWindows {
public:
    virtual ~IRateUsWindows() = default;
    // The prompt opens when nothing else is shown.
    virtual void QueuePrompt() = 0;
};

}  // namespace game
