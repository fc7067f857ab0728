#pragma once

#include <string_view>

#include "engine/collections/function_ref.h"

namespace game {

class ItemsBookDataProvider;
struct ExploredEntityData;

// The record of the items that the player has seen, on whatever map level.
class ItemBookService {
public:
    explicit ItemBookService(ItemsBookDataProvider& book) : _book(book) {}

    // False when it was known already.
    bool TryAddExploredEntity(std::string_view entityId);
    bool IsEntityExplored(std::string_view entityId) const;
    // The reward for exploring it has been taken.
    bool IsEntityCollected(std::string_view entityId) const;
    // The first that the filter accepts, in the order of discovery, or null.
    const ExploredEntityData* GetExploredEntityData(engine::FunctionRef<bool(const ExploredEntityData&)> filter) const;

private:
    ItemsBookDataProvider& _book;
};

}  // namespace game
