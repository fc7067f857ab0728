#pragma once

#include "board/sorting/i_entity_sorting_service.h"
#include "engine/math/vector.h"
#include "engine/scene/ref.h"

namespace game {

class GameEntityView;

// A sort with all that the player sees and hears: create the magnet's view, try the sort, destroy the view.
class IEntitySortingServiceAdapter {
public:
    virtual ~IEntitySortingServiceAdapter() = default;

    virtual IEntitySortingService& BaseService() const = 0;
    // Null while there is none.
    virtual GameEntityView* MagnetView() const = 0;
    virtual engine::Task<bool> TryUseSort(EntityPtr entity, SortType type) = 0;
    // The view's entity is on no cell, and isn't saved.
    virtual engine::Task<engine::Ref<GameEntityView>> CreateMagnetView(SortType type, engine::Vector2Int cell) = 0;
    virtual void DestroyMagnetView(float delay) = 0;
    // Tells the player when there are too few items. For other results it does nothing.
    virtual void ProcessFailedSortRequest(const GameEntity& entity, SortType type, SortUseResult result) = 0;
    virtual void ShowSortUseHelp(SortType type) = 0;
};

}  // namespace game
