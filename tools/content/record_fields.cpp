#include "record_fields.h"

#include <stdexcept>

#include "engine/strings/format.h"
#include "save/config/config_class.h"

namespace game {

using namespace engine;

namespace {

struct FieldValue {
    const ValueType* Type;
    const void* Value;  // null if the field is absent
};

FieldValue FieldOf(const EntityWithId& record, std::string_view field) {
    const Member* member = ClassOf(record).Find(field);
    if (!member) throw std::logic_error(Format("a rule names {0}.{1}, which is no field", ClassOf(record).Name, field));
    const void* value = member->In(dynamic_cast<const void*>(&record));
    if (member->Type().Kind != ValueKind::Optional) return {&member->Type(), value};
    const auto& optional = static_cast<const OptionalType&>(member->Type());
    return {&optional.Element(), optional.Get(value)};
}

}  // namespace

bool IsOfClass(const EntityWithId& record, std::string_view className) {
    const RecordType* type = &ClassOf(record);
    while (type && type->Name != className) type = type->Base;
    return type != nullptr;
}

std::vector<std::string> TextsIn(const EntityWithId& record, std::string_view field) {
    auto [type, value] = FieldOf(record, field);
    std::vector<std::string> texts;
    if (value && type->Kind == ValueKind::Text) {
        if (const auto& text = *static_cast<const std::string*>(value); !text.empty()) texts.push_back(text);
    } else if (value && type->Kind == ValueKind::List) {
        const auto& list = static_cast<const ListType&>(*type);
        if (list.Element().Kind != ValueKind::Text) return {};
        list.ForEach(value, [&](const void* text) { texts.push_back(*static_cast<const std::string*>(text)); });
    }
    return texts;
}

size_t LengthOf(const EntityWithId& record, std::string_view field) {
    auto [type, value] = FieldOf(record, field);
    if (type->Kind != ValueKind::List) throw std::logic_error(Format("a rule takes {0} for a list", field));
    return value ? static_cast<const ListType&>(*type).Size(value) : 0;
}

}  // namespace game
