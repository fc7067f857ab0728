/*
 * Turns a section's record into JSON and back, driven by the record's type description, so that
 * one pair of functions serves every SectionProvider. An absent record is written as null, for
 * which Read returns false and SetData makes the record absent again. Read fills a record that the
 * caller supplies; SetData gives it a new one, so a failed read leaves the provider's data as it
 * was.
 */
#include "save/store/section_provider.h"

#include "engine/json/record_json.h"

using namespace engine;

namespace game::section_json {
namespace {

// Throws for a null pointer in a section's lists, as the game uses them unchecked.
void RefuseGaps(const RecordType& type, const void* record) {
    for (const Member& member : type.Members) {
        if (member.Type().Kind == ValueKind::Record) {
            // A record held by value is followed, since its own lists can have gaps too.
            RefuseGaps(static_cast<const RecordValueType&>(member.Type()).Type(), member.In(record));
        }
        if (member.Type().Kind != ValueKind::List) continue;
        const auto& list = static_cast<const ListType&>(member.Type());
        const ValueType& element = list.Element();
        list.ForEach(member.In(record), [&](const void* item) {
            if (element.Kind == ValueKind::Record)
                RefuseGaps(static_cast<const RecordValueType&>(element).Type(), item);
            // Only a null inside a list is refused; a pointer that is a member by itself may be
            // null.
            if (element.Kind == ValueKind::Pointer && !static_cast<const PointerType&>(element).Get(item).Record) {
                throw DataError(std::string(member.Name), "expected a record in the list, not null");
            }
        });
    }
}

}  // namespace

std::string Write(const RecordType& type, const void* record, const RecordTable* namedTypes) {
    if (!record) return "null";
    JsonWriter writer;
    WriteJson(writer, type.AsValue(), record, {.Types = namedTypes ? TypeNames::WhereDifferent : TypeNames::None});
    return writer.Take();
}

bool Read(std::string_view json, const RecordType& type, void* record, const RecordTable* namedTypes) {
    JsonReader reader(json);
    // Asked before ReadJson, which moves the reader past the value.
    bool isPresent = reader.Next() != JsonKind::Null;
    ReadJson(reader, type.AsValue(), record, namedTypes);
    reader.ExpectEnd();
    RefuseGaps(type, record);
    return isPresent;
}

}  // namespace game::section_json
