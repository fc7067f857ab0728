#pragma once

namespace game {

// What the game's services may ask of the entry object.
class IApplicationState {
public:
    virtual ~IApplicationState() = default;
    // The loading screen is gone and the game is being played.
    virtual bool IsInGame() const = 0;
    // Whether loading has failed. The level is then half built and must not be saved.
    virtual bool HasLoadingFailed() const = 0;
};

}  // namespace game
