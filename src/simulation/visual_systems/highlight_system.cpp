/*
 * Once per delay, picks one random collection around the cell under the camera and lets it play
 * its highlighting for a random time. DoUpdate finds the middle cell, ChooseAround walks the cells
 * around it, and CandidateOn decides which of them count.
 */
#include "simulation/visual_systems/highlight_system.h"

#include "engine/random/random.h"
#include "engine/scene/object.h"
#include "map/camera/camera_root.h"
#include "map/grid/level_cell.h"
#include "map/i_entity_map.h"
#include "simulation/entities/collection_types.h"
#include "simulation/entities/game_entity.h"
#include "simulation/settings/visual_system_settings.h"
#include "simulation/views/entity_view_visual.h"
#include "simulation/views/game_entity_view.h"
#include "simulation/views/i_highlighting.h"

namespace game {

using namespace engine;

void HighlightSystem::DoUpdate(float deltaTime) {
    const auto& settings = _settings.HighlightingSettings;
    _timer += deltaTime;
    if (_timer < settings.PlayNextParticleDelay) return;
    // Starts from zero even when no candidate is found below, so the next search waits a full
    // delay again.
    _timer = 0;

    const auto middle = _map.GetCellIndexByWorldPosition(_camera.Owner().Position(), false);
    if (IHighlighting* chosen = middle ? ChooseAround(*middle) : nullptr) {
        chosen->PlayHighlighting(
            Random::Shared().Between(settings.MinParticlesDuration, settings.MaxParticlesDuration));
    }
}

IHighlighting* HighlightSystem::ChooseAround(Vector2Int middle) const {
    const int reachX = _settings.HighlightingSettings.SearchRangeX / 2;
    const int reachY = _settings.HighlightingSettings.SearchRangeY / 2;
    IHighlighting* chosen = nullptr;
    // Counts the candidates so far. The first is taken for certain, the second replaces it with a
    // chance of 1/2, the third with 1/3, so after three each has 1/3.
    int count = 0;
    // The upper end is left out: a range of 10 gives a reach of 5 and offsets from -5 to 4. A
    // range below 2 gives no cells.
    for (int dx = -reachX; dx < reachX; ++dx) {
        for (int dy = -reachY; dy < reachY; ++dy) {
            IHighlighting* candidate = CandidateOn({middle.X + dx, middle.Y + dy});
            // Chooses one at random without making a list. All have the same chance.
            if (candidate && Random::Shared().Below(0, ++count) == 0) chosen = candidate;
        }
    }
    return chosen;
}

IHighlighting* HighlightSystem::CandidateOn(Vector2Int position) const {
    if (!_map.IsCellExist(position)) return nullptr;
    const LevelCell& cell = _map.GetCell(position);
    const GameEntity* entity = cell.Entity();
    if (!entity || !entity->View || !cell.Area.IsUnlocked() || !IsCollection(entity->Type)) return nullptr;
    auto* visual = dynamic_cast<IHighlighting*>(entity->View->Visual.Get());
    return visual && visual->CanHighlight() && !visual->IsHighlighting() ? visual : nullptr;
}

}  // namespace game
