#pragma once

#include <memory>
#include <vector>

#include "engine/events/event.h"
#include "map/areas/i_unlock_scheme.h"

namespace game {

class LevelAreaView;
class LevelCell;
struct LevelAreaConfig;

// A group of cells that lies under fog, is then revealed, and at last unlocked. Only the area commands change it.
class Area : public std::enable_shared_from_this<Area> {
public:
    Area(const LevelAreaConfig& config, std::unique_ptr<IUnlockScheme> unlockScheme, bool isRevealed, bool isUnlocked);

    const LevelAreaConfig* const Config;
    const int Index;
    const std::unique_ptr<IUnlockScheme> UnlockScheme;
    engine::Ref<LevelAreaView> AreaView;

    engine::Event<> Revealed;  // also raised when it is hidden again
    engine::Event<> Unlocked;
    engine::Event<> Locked;

    bool IsRevealed() const { return _isRevealed; }
    bool IsUnlocked() const { return _isUnlocked; }
    // Row by row; empty while the area is part of no level.
    const std::vector<LevelCell*>& Cells() const { return _cells; }
    void SetCells(std::vector<LevelCell*> cells) { _cells = std::move(cells); }

    void Reveal();
    void Hide();
    void Unlock();
    void Lock();
    void Dispose();

private:
    bool _isRevealed;
    bool _isUnlocked;
    std::vector<LevelCell*> _cells;
};

}  // namespace game
