#pragma once

#include <string_view>

namespace game {

struct PersistentGameStateData;

// The saved worlds of all visited levels. A record stays where it is until the save is loaded again or its level's
// data is cleared; changes made to that of a level that isn't loaded go into the next save.
class IGameStateLoader {
public:
    virtual ~IGameStateLoader() = default;

    // Of the loaded level; null while that was never saved.
    virtual PersistentGameStateData* LevelData() const = 0;
    bool HasData() const { return LevelData() != nullptr; }
    // Travel, once the player data names the new level: clears the game state and selects that level's record.
    virtual void SetLevel(std::string_view levelID) = 0;
    // Null for a level that was never saved.
    virtual PersistentGameStateData* GetLevelData(std::string_view levelID) const = 0;
};

}  // namespace game
