#pragma once

#include <string>
#include <string_view>
#include <vector>

#include "save/config/entity_with_id.h"

// A record's class and fields by their names, for rules that are tables. An unknown field throws.
namespace game {

bool IsOfClass(const EntityWithId& record, std::string_view className);
// The texts of a list; of a single text that one, unless it is empty. None for a field of another kind.
std::vector<std::string> TextsIn(const EntityWithId& record, std::string_view field);
// Of a list; 0 when it is absent.
size_t LengthOf(const EntityWithId& record, std::string_view field);

}  // namespace game
