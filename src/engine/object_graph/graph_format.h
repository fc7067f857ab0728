#pragma once

#include <bit>
#include <cstdint>
#include <string_view>

// The numbers and names of the format, shared by its reader and its writer.
namespace engine::graph {

static_assert(std::endian::native == std::endian::little, "numbers are copied as they stand");

// The first byte of each of the stream's records.
enum class Tag : uint8_t {
    Header = 0,
    ClassWithId = 1,
    SystemClass = 4,
    Class = 5,
    Text = 6,
    Array = 7,
    BoxedPrimitive = 8,
    Reference = 9,
    Null = 10,
    End = 11,
    Library = 12,
    FewNulls = 13,
    ManyNulls = 14,
    PrimitiveArray = 15,
    ObjectArray = 16,
    TextArray = 17,
};

// The kind of a member, or of the elements of an array.
enum class Holds : uint8_t { Primitive, Text, Object, SystemClass, Class, ObjectArray, TextArray, PrimitiveArray };

enum class Primitive : uint8_t {
    None = 0,  // not part of the format: the value is a record of its own
    Bool = 1,
    UInt8 = 2,
    Double = 6,
    Int16 = 7,
    Int32 = 8,
    Int64 = 9,
    Int8 = 10,
    Float = 11,
    UInt16 = 14,
    UInt32 = 15,
};

// Generic classes. Their arguments follow the name.
inline constexpr std::string_view kListClass = "System.Collections.Generic.List`1";
inline constexpr std::string_view kMapClass = "System.Collections.Generic.Dictionary`2";
inline constexpr std::string_view kPairClass = "System.Collections.Generic.KeyValuePair`2";
inline constexpr std::string_view kComparerClass = "System.Collections.Generic.GenericEqualityComparer`1";

// The greatest nesting of records, lists and maps.
inline constexpr int kGreatestDepth = 64;

}  // namespace engine::graph
