#pragma once

#include <string_view>

namespace game {

struct PersistentGameStateData;

// The saved records of all visited levels. A pointer to a record is valid until the save is loaded again or the level's
// data is cleared. Changes to the record of a level that isn't loaded go into the next save.
class IGameStateLoader {
public:
    virtual ~IGameStateLoader() = default;

    // The record of the loaded level; null when that was never saved.
    virtual PersistentGameStateData* LevelData() const = 0;
    bool HasData() const { return LevelData() != nullptr; }
    // For a travel, after the player data names the new level: clears the game state and selects that level's record.
    virtual void SetLevel(std::string_view levelID) = 0;
    // Null for a level that was never saved.
    virtual PersistentGameStateData* GetLevelData(std::string_view levelID) const = 0;
};

}  // namespace game
