#pragma once

#include <string>
#include <string_view>

#include "engine/records/value_type.h"

// Records, lists and maps as a binary object graph (MS-NRBF), member by member as they are described.
//
//     std::string bytes = ToObjectGraph(texts);
//     auto records = FromObjectGraph<Records>(bytes, &classes);   the classes that may stand for a declared one
//
// Enumerations are stored as numbers; dates, big integers and free JSON as texts. For a list or map at the root,
// include records/define.h.
namespace engine {

// The root must be a record, a list or a map.
std::string WriteObjectGraph(const ValueType& type, const void* value);

// Reads into a new value. The stream may be invalid: any error throws a DataError with its position and reason. Unknown
// members are skipped, missing ones keep their default, and bytes after the end are ignored.
void ReadObjectGraph(std::string_view bytes, const ValueType& type, void* value, const RecordTable* classes = nullptr);

template <class T>
std::string ToObjectGraph(const T& value) {
    return WriteObjectGraph(DescriptionOf<T>(), &value);
}

template <class T>
T FromObjectGraph(std::string_view bytes, const RecordTable* classes = nullptr) {
    T value{};
    ReadObjectGraph(bytes, DescriptionOf<T>(), &value, classes);
    return value;
}

}  // namespace engine
