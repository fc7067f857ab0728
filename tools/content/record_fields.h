#pragma once

#include <string>
#include <string_view>
#include <vector>

#include "save/config/entity_with_id.h"

// Gives access to a record's class and fields by their names, for rules that are written as tables. Unknown field names
// throw.
namespace game {

bool IsOfClass(const EntityWithId& record, std::string_view className);
// The texts in a list field, or the text of a single field, unless it is empty. Empty for fields of other kinds.
std::vector<std::string> TextsIn(const EntityWithId& record, std::string_view field);
// The length of a list, or 0 if it is absent.
size_t LengthOf(const EntityWithId& record, std::string_view field);

}  // namespace game
