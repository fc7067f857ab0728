#pragma once

#include <string>
#include <string_view>
#include <type_traits>

#include "engine/json/json_reader.h"
#include "engine/json/json_writer.h"
#include "engine/records/value_type.h"

// Records to and from JSON, member by member as they are described (records/describe.h).
//
//     std::string text = ToJson(player);                    as saves have it
//     auto player = FromJson<PlayerData>(text);
//     auto offers = FromJson<OffersData>(text, &OfferTypes());  the classes that "$type" may name
namespace engine {

// The text after every class name in "$type".
inline constexpr std::string_view kTypeModule = "Game";

enum class TypeNames : uint8_t {
    None,
    WhereDifferent,  // where a record's class differs from the declared one
    Everywhere,      // on every object, maps included
};

// By default compact, with null, 0 and false, and with enumerations as numbers.
struct JsonStyle {
    TypeNames Types = TypeNames::None;
    // Leaves out null, 0, false and empty values, unless a new record has a different value there.
    bool LeavesOutEmpty = false;
    // Floats with at most four decimals.
    bool RoundsFloats = false;
};

inline constexpr JsonStyle kConfigJson{TypeNames::WhereDifferent, true, true};

void WriteJson(JsonWriter& writer, const ValueType& type, const void* value, const JsonStyle& style = {});

// Reads into a new value. Members may come in any order. Unknown members are skipped. Missing ones keep their default,
// and so do null ones, unless their type can be null. Enumerations may be written by name. "$type" is used only when
// there is a table, and must be an object's first member. A name that isn't in the table is an error.
void ReadJson(JsonReader& reader, const ValueType& type, void* value, const RecordTable* types = nullptr);

template <class T>
std::string ToJson(const T& value, const JsonStyle& style = {}) {
    JsonWriter writer;
    WriteJson(writer, DescriptionOf<T>(), &value, style);
    return writer.Take();
}

template <class T>
T FromJson(std::string_view text, const RecordTable* types = nullptr) {
    T value{};
    JsonReader reader(text);
    ReadJson(reader, DescriptionOf<T>(), &value, types);
    reader.ExpectEnd();
    return value;
}

}  // namespace engine
