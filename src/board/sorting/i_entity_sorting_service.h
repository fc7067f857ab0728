#pragma once

#include "board/sorting/sort_type.h"
#include "engine/tasks/task.h"
#include "simulation/entities/entity_ptr.h"

namespace game {

enum class SortUseResult { Ok, NotEnoughCurrency, NotEnoughEntities, WrongEntityType, NotYetUnlocked };
ENUM_NAMES(SortUseResult, Ok, NotEnoughCurrency, NotEnoughEntities, WrongEntityType, NotYetUnlocked)

struct SortUseResponse {
    bool IsSuccess = false;
    SortUseResult Result = SortUseResult::Ok;
    int AffectedEntitiesCount = 0;
};

// The magnets. They move items of one kind next to each other.
class IEntitySortingService {
public:
    virtual ~IEntitySortingService() = default;
    virtual bool IsActive() const = 0;
    // Whether magnets work on this kind of entity. CanSort doesn't check that.
    virtual bool IsEntitySortable(const GameEntity& entity) const = 0;
    virtual SortUseResult CanSort(const GameEntity& entity, SortType type) const = 0;
    // Moves the items, then takes the magnet from the wallet. If it refuses, it does neither.
    virtual engine::Task<SortUseResponse> UseSort(EntityPtr entity, SortType type) = 0;
};

}  // namespace game
