/*
 * Sets a value in place from authored text, choosing the conversion by the kind of its
 * description. Optionals and lists call ReadText again for what they contain. Kinds without a
 * single-value form, such as maps, records and pointers, give false. After false, an optional or
 * list may already have changed.
 */
#include "engine/records/read_text.h"

#include <string>

#include "engine/strings/strings.h"

namespace engine {
namespace {

// Leaves `number` untouched when the text can't be parsed.
template <class T>
bool ReadNumber(std::string_view text, T& number) {
    std::optional<T> read = ParseNumber<T>(text);
    if (read) number = *read;
    return read.has_value();
}

}  // namespace

bool ReadText(const ValueType& type, void* value, std::string_view text) {
    switch (type.Kind) {
        case ValueKind::Text: *static_cast<std::string*>(value) = text; return true;
        case ValueKind::Bool:
            if (text != "true" && text != "false") return false;
            *static_cast<bool*>(value) = text == "true";
            return true;
        case ValueKind::Float: return ReadNumber(text, *static_cast<float*>(value));
        case ValueKind::Double: return ReadNumber(text, *static_cast<double*>(value));
        case ValueKind::Enum:
            // Names go first. Other text falls through and is read as a number, which works
            // because EnumType is an IntegerType; so numbers without a name are accepted.
            if (auto named = static_cast<const EnumType&>(type).ValueOf(text)) {
                return static_cast<const EnumType&>(type).Set(value, *named);
            }
            [[fallthrough]];
        case ValueKind::Integer: {
            int64_t number = 0;
            // "300" for a uint8_t parses, but Set refuses it and the old value stays.
            return ReadNumber(text, number) && static_cast<const IntegerType&>(type).Set(value, number);
        }
        case ValueKind::Written: return static_cast<const WrittenType&>(type).FromText(value, text);
        case ValueKind::Optional: {
            const auto& optional = static_cast<const OptionalType&>(type);
            return ReadText(optional.Element(), optional.Emplace(value), text);
        }
        case ValueKind::List: {
            const auto& list = static_cast<const ListType&>(type);
            list.Clear(value);
            bool fits = true;
            // "a; b;" gives "a" and "b": nothing follows the last separator, so the loop ends.
            // Empty text gives an empty list and true.
            while (!Trimmed(text).empty()) {
                size_t end = text.find(';');
                std::string_view element = Trimmed(text.substr(0, end));
                // Reading goes on after an element that doesn't fit; `fits` remembers the failure.
                list.Add(value, [&](void* place) { fits &= ReadText(list.Element(), place, element); });
                if (end == std::string_view::npos) break;
                text.remove_prefix(end + 1);
            }
            return fits;
        }
        default: return false;
    }
}

}  // namespace engine
