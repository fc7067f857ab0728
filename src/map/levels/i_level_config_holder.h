#pragma once

namespace game {

struct LevelConfig;

class ILevelConfigHolder {
public:
    virtual ~ILevelConfigHolder() = default;

    // The layout of the player's map. Logs an error and returns null when there is none.
    virtual const LevelConfig* GetLevelConfig() = 0;
};

}  // namespace game
