#pragma once

namespace game {

class ILevelCreator {
public:
    virtual ~ILevelCreator() = default;

    // Builds the grid of the player's map level from the areas of the game state, in place of the last one.
    virtual void CreateLevel() = 0;
    // Puts the fixtures into the areas that still lie under fog.
    virtual void InitStationaryItems() = 0;
};

}  // namespace game
