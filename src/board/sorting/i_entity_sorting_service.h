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

// The magnets, which gather equal items around one of them.
class IEntitySortingService {
public:
    virtual ~IEntitySortingService() = default;
    virtual bool IsActive() const = 0;
    // Whether magnets draw its kind at all; CanSort doesn't ask that.
    virtual bool IsEntitySortable(const GameEntity& entity) const = 0;
    virtual SortUseResult CanSort(const GameEntity& entity, SortType type) const = 0;
    // Moves the items, then spends the magnet. A refusal does neither.
    virtual engine::Task<SortUseResponse> UseSort(EntityPtr entity, SortType type) = 0;
};

}  // namespace game
