/*
 * Declares the handler of board taps, which is also the limiter that decides where taps count.
 * Both roles sit in one object because HandleCellClick reads the list that SetAllowedAreas stores.
 * The object keeps references to its services, so they must outlive it.
 */
#pragma once

#include <optional>

#include "controllers/i_area_click_limiter.h"
#include "engine/container/injected.h"
#include "engine/math/vector.h"
#include "engine/tasks/task.h"

namespace game {

class Area;
class GameUIViewModel;
class IBlockedEntitiesMarkerService;
class IEntityMap;
class ITwistedAreaServiceAdapter;
class MapLevelDataProvider;
class PlayerExperienceService;

// Answers taps on the board: opens a popup, or tells the player why he can't do anything there.
class BoardTaps final : public IAreaClickLimiter {
public:
    BoardTaps(IEntityMap& map, GameUIViewModel& hud, MapLevelDataProvider& mapLevel,
              engine::Lazy<PlayerExperienceService> experience, ITwistedAreaServiceAdapter& twistedAreas,
              IBlockedEntitiesMarkerService& marker)
        : _map(map),
          _hud(hud),
          _mapLevel(mapLevel),
          _experience(experience),
          _twistedAreas(twistedAreas),
          _marker(marker) {}

    engine::Task<> ShowEntityPopup(int x, int y);
    engine::Task<> HandleCellClick(int x, int y);

    // Replaces the former list instead of adding to it. An empty vector still counts as a list and
    // so blocks each area; only UnlockAllAreas lifts the limit.
    void SetAllowedAreas(std::vector<int> areaIndices) override { _allowedAreas = std::move(areaIndices); }
    void UnlockAllAreas() override { _allowedAreas.reset(); }
    bool CanClickArea(int areaIndex) const override;

private:
    // Expects an area that isn't revealed yet, whereas OfferUnlock expects one that is revealed
    // but still locked. HandleCellClick makes sure of both.
    void ExplainFog(const Area& area);
    void OfferUnlock(const Area& area);
    void MarkBlockingEntity(engine::Vector2Int cell);

    IEntityMap& _map;
    GameUIViewModel& _hud;
    MapLevelDataProvider& _mapLevel;
    engine::Lazy<PlayerExperienceService> _experience;
    ITwistedAreaServiceAdapter& _twistedAreas;
    IBlockedEntitiesMarkerService& _marker;
    std::optional<std::vector<int>> _allowedAreas;  // if empty, all areas
};

}  // namespace game
