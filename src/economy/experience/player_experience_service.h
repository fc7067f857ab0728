#pragma once

namespace game {

class PlayerExperienceService {
public:
    // Of the current map level's table; the greatest int before one is selected.
    int MaxLevel() const;
};

}  // namespace game
