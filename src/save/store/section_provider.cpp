#include "save/store/section_provider.h"

#include "engine/json/record_json.h"

using namespace engine;

namespace game::section_json {

std::string Write(const RecordType& type, const void* record, const RecordTable* namedTypes) {
    if (!record) return "null";
    JsonWriter writer;
    WriteJson(writer, type.AsValue(), record, {.Types = namedTypes ? TypeNames::WhereDifferent : TypeNames::None});
    return writer.Take();
}

bool Read(std::string_view json, const RecordType& type, void* record, const RecordTable* namedTypes) {
    JsonReader reader(json);
    bool isPresent = reader.Next() != JsonKind::Null;
    ReadJson(reader, type.AsValue(), record, namedTypes);
    reader.ExpectEnd();
    return isPresent;
}

}  // namespace game::section_json
