#pragma once

namespace game {

struct LevelConfig;

class ILevelConfigHolder {
public:
    virtual ~ILevelConfigHolder() = default;

    // The layout of the player's map level; null, and reported, when there is none.
    virtual const LevelConfig* GetLevelConfig() = 0;
};

}  // namespace game
