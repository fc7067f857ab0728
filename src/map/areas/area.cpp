/*
 * Holds whether an area is revealed and unlocked, and changes the flags before it raises an event,
 * so that listeners read the new state.
 */
#include "map/areas/area.h"

#include "map/view/areas/level_area_view.h"
#include "save/config/world/map_configs.h"

namespace game {

Area::Area(const LevelAreaConfig& config, std::unique_ptr<IUnlockScheme> unlockScheme, bool isRevealed, bool isUnlocked)
    : Config(&config),
      Index(config.Index),
      UnlockScheme(std::move(unlockScheme)),
      _isRevealed(isRevealed),
      _isUnlocked(isUnlocked) {}

void Area::Reveal() {
    _isRevealed = true;
    Revealed.Raise();
}

void Area::Hide() {
    _isRevealed = false;
    Revealed.Raise();
}

// Reveals the area too, but raises Unlocked alone.
void Area::Unlock() {
    _isRevealed = _isUnlocked = true;
    Unlocked.Raise();
}

// The area stays revealed.
void Area::Lock() {
    _isUnlocked = false;
    Locked.Raise();
}

void Area::Dispose() {
    if (AreaView) AreaView->Dispose();
}

}  // namespace game
