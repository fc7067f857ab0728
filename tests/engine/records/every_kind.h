/*
 * Splits the members by how they are compared: PlainKinds has those for which == is enough, and
 * EveryKind adds pointers, whose targets have to be looked at one by one. Filled makes a record
 * with known values and ExpectFilled checks another against them. A new plain member has to be
 * added to PlainKinds, to its RECORD list and to Filled; the comparison picks it up by itself.
 */
#pragma once

#include <memory>
#include <optional>
#include <set>
#include <string>
#include <vector>

#include "engine/collections/ordered_map.h"
#include "engine/json/json.h"
#include "engine/math/big_integer.h"
#include "engine/records/describe.h"
#include "engine/records/value_type.h"
#include "engine/time/date_time.h"

// A record with every kind of member, for the tests of all readers and writers.
namespace kinds {

// Down is negative and the values have gaps, so neither an unsigned number nor an index into the
// names can stand for them.
enum class Direction { None, Up = 1, Down = -4 };
ENUM_NAMES(Direction, None, Up, Down)

enum class Small : uint8_t { Zero, Most = 255 };
// Most fills the whole byte; taken for a signed one it would be -1.
ENUM_NAMES(Small, Zero, Most)

struct Part {
    std::string Id;
    // Not 0, so a count that was left out can be told from one stored as 0.
    int Count = 1;
    bool operator==(const Part&) const = default;
    RECORD(Part, Id, Count)
};

struct Animal {
    // Makes the class polymorphic, which typeid and dynamic_cast need to recognise a Zebra behind
    // a pointer to Animal.
    virtual ~Animal() = default;
    float Weight = 0;
    RECORD(Animal, Weight)
};

struct Zebra : Animal {
    int Stripes = 0;
    std::vector<Part> Parts;
    RECORD_FROM(Animal, Zebra, Stripes, Parts)
};

// The members that can be compared as a whole. EveryKind adds the others.
struct PlainKinds {
    bool Flag = false;
    int8_t Tiny = 0;
    uint32_t Unsigned = 0;
    int Number = 5;
    int64_t Long = 0;
    float Float = 0;
    double Double = 0;
    std::string Text;
    Direction Way = Direction::None;
    Small Byte = Small::Zero;
    Part Inner;
    std::vector<int> Numbers;
    std::vector<bool> Flags;
    std::vector<std::string> Texts;
    std::vector<Direction> Ways;
    std::vector<Part> Parts;
    std::set<int> Set;
    engine::OrderedMap<std::string, std::string> Names;
    engine::OrderedMap<std::string, engine::OrderedMap<std::string, std::string>> Tables;
    engine::OrderedMap<int, Part> ByNumber;
    engine::OrderedMap<Direction, float> ByWay;
    std::optional<std::string> Absent;
    std::optional<std::string> Empty;
    std::optional<std::vector<int>> EmptyList;
    engine::DateTime Date;
    engine::TimeSpan Span;
    engine::BigInteger Big;
    engine::Json Free;
    // Compares floating point numbers exactly, so a value such as 0.1f has to come back to the
    // last bit.
    bool operator==(const PlainKinds&) const = default;
    RECORD(PlainKinds, Flag, Tiny, Unsigned, Number, Long, Float, Double, Text, Way, Byte, Inner, Numbers, Flags, Texts,
           Ways, Parts, Set, Names, Tables, ByNumber, ByWay, Absent, Empty, EmptyList, Date, Span, Big, Free)
};

struct EveryKind : PlainKinds {
    std::shared_ptr<Animal> Nobody;
    std::vector<std::shared_ptr<Animal>> Animals;
    // Can't be copied, so an EveryKind can only be moved.
    std::unique_ptr<Part> Owned;
    // Missing from RECORD_FROM on purpose of its name, so the description doesn't know it.
    void* NotStored = nullptr;
    RECORD_FROM(PlainKinds, EveryKind, Nobody, Animals, Owned)
};

EveryKind Filled();
void ExpectFilled(const EveryKind& read);
const engine::RecordTable& AnimalTypes();

}  // namespace kinds
