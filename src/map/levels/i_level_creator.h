#pragma once

namespace game {

class ILevelCreator {
public:
    virtual ~ILevelCreator() = default;

    // Replaces the grid by that of the player's map, with the areas of the game state.
    virtual void CreateLevel() = 0;
    // Creates the stationary entities in areas that are still under fog.
    virtual void InitStationaryItems() = 0;
};

}  // namespace game
