/*
 * Keeps the list of items the player has discovered in the saved book section and answers
 * questions about it; the queries all go through one filtered search.
 */
#include "features/progression/item_book_service.h"

#include <algorithm>

#include "save/sections/items_book_data.h"

namespace game {

using namespace engine;

// The search compares ids only and ignores the flags, so an id is never recorded twice.
bool ItemBookService::TryAddExploredEntity(std::string_view entityId) {
    if (GetExploredEntityData([&](const ExploredEntityData& data) { return data.Id == entityId; })) return false;
    _book.Data.GetOrCreate().ExploredEntities.push_back({.Id = std::string(entityId), .IsExplored = true});
    return true;
}

bool ItemBookService::IsEntityExplored(std::string_view entityId) const {
    return GetExploredEntityData(
        [&](const ExploredEntityData& data) { return data.IsExplored && data.Id == entityId; });
}

bool ItemBookService::IsEntityCollected(std::string_view entityId) const {
    return GetExploredEntityData(
        [&](const ExploredEntityData& data) { return data.IsRewardCollected && data.Id == entityId; });
}

// The result points into the saved vector, so don't keep it across a call that adds a find.
// Without a section nothing counts as found.
const ExploredEntityData* ItemBookService::GetExploredEntityData(
    FunctionRef<bool(const ExploredEntityData&)> filter) const {
    if (!_book.Data) return nullptr;
    const auto& explored = _book.Data->ExploredEntities;
    auto found = std::ranges::find_if(explored, filter);
    return found == explored.end() ? nullptr : &*found;
}

}  // namespace game
