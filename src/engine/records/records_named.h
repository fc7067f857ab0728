#pragma once

#include <string_view>
#include <vector>

namespace engine {

class RecordType;

// Every described class of a short or full name. For tools: what reads outside data takes a RecordTable instead.
std::vector<const RecordType*> RecordsNamed(std::string_view name);

}  // namespace engine
