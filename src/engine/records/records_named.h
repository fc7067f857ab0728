#pragma once

#include <string_view>
#include <vector>

namespace engine {

class RecordType;

// All described classes with a short or full name. For tools only: code that reads outside data uses a RecordTable
// instead.
std::vector<const RecordType*> RecordsNamed(std::string_view name);

}  // namespace engine
