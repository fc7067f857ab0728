#pragma once

#include <cstddef>
#include <cstdint>
#include <optional>
#include <span>
#include <string>
#include <string_view>
#include <typeinfo>
#include <vector>

#include "engine/collections/function_ref.h"
#include "engine/collections/ordered_map.h"
#include "engine/records/describe.h"

// The description of records for readers and writers: plain tables, no templates. So one reader or writer handles all
// records.
namespace engine {

class RecordType;

enum class ValueKind : uint8_t {
    Bool,
    Integer,  // IntegerType: 8 to 64 bits
    Float,
    Double,
    Text,        // std::string
    Enum,        // EnumType
    Record,      // RecordValueType
    List,        // ListType: lists and sets
    Map,         // MapType
    Optional,    // OptionalType: absent or a value
    Pointer,     // PointerType: absent, or a record of the declared class or one derived from it
    Written,     // WrittenType: has a text form of its own (dates, durations, colours, vectors)
    BigInteger,  // engine::BigInteger
    Json,        // engine::Json: kept as it is
    Reference,   // ReferenceType: an object, component or asset, resolved by whoever copies the template
};

class ValueType {
public:
    const ValueKind Kind;
    virtual void Copy(const void* from, void* to) const = 0;

protected:
    explicit ValueType(ValueKind kind) : Kind(kind) {}
    ~ValueType() = default;
};

class IntegerType : public ValueType {
public:
    const uint8_t Size;  // in bytes
    const bool IsSigned;
    int64_t Get(const void* value) const;
    // Returns false when the number doesn't fit.
    bool Set(void* value, int64_t number) const;

protected:
    IntegerType(uint8_t size, bool isSigned, ValueKind kind = ValueKind::Integer)
        : ValueType(kind), Size(size), IsSigned(isSigned) {}
    ~IntegerType() = default;
};

// An enumeration. Numbers without a name are kept, too, since a newer version may have stored them.
class EnumType : public IntegerType {
public:
    const std::span<const EnumName> Names;
    std::optional<int64_t> ValueOf(std::string_view name) const;
    // Empty for a number without a name.
    std::string_view NameOf(int64_t value) const;

protected:
    EnumType(uint8_t size, bool isSigned, std::span<const EnumName> names)
        : IntegerType(size, isSigned, ValueKind::Enum), Names(names) {}
    ~EnumType() = default;
};

class RecordValueType : public ValueType {
public:
    virtual const RecordType& Type() const = 0;

protected:
    RecordValueType() : ValueType(ValueKind::Record) {}
    ~RecordValueType() = default;
};

class ListType : public ValueType {
public:
    virtual const ValueType& Element() const = 0;
    virtual size_t Size(const void* list) const = 0;
    virtual void Clear(void* list) const = 0;
    virtual void ForEach(const void* list, FunctionRef<void(const void* element)> visit) const = 0;
    // Adds an element. `fill` gets the new element and sets it.
    virtual void Add(void* list, FunctionRef<void(void* element)> fill) const = 0;

protected:
    ListType() : ValueType(ValueKind::List) {}
    ~ListType() = default;
};

class MapType : public ValueType {
public:
    virtual const ValueType& Key() const = 0;
    virtual const ValueType& Value() const = 0;
    virtual size_t Size(const void* map) const = 0;
    virtual void Clear(void* map) const = 0;
    virtual void ForEach(const void* map, FunctionRef<void(const void* key, const void* value)> visit) const = 0;
    // Adds a pair. An existing key gets the new value.
    virtual void Add(void* map, FunctionRef<void(void* key)> fillKey, FunctionRef<void(void* value)> fill) const = 0;

protected:
    MapType() : ValueType(ValueKind::Map) {}
    ~MapType() = default;
};

class OptionalType : public ValueType {
public:
    virtual const ValueType& Element() const = 0;
    // The value, or null when it is empty.
    virtual const void* Get(const void* optional) const = 0;
    virtual void* Emplace(void* optional) const = 0;
    virtual void Reset(void* optional) const = 0;

protected:
    OptionalType() : ValueType(ValueKind::Optional) {}
    ~OptionalType() = default;
};

// A record and its actual class.
struct RecordView {
    const void* Record = nullptr;
    const RecordType* Type = nullptr;
};

class PointerType : public ValueType {
public:
    virtual const RecordType& Declared() const = 0;
    virtual RecordView Get(const void* pointer) const = 0;
    // Creates a record of the class, which must be the declared one or derive from it. Otherwise throws
    // std::invalid_argument.
    virtual void* Emplace(void* pointer, const RecordType& type) const = 0;
    virtual void Reset(void* pointer) const = 0;

protected:
    PointerType() : ValueType(ValueKind::Pointer) {}
    ~PointerType() = default;
};

class WrittenType : public ValueType {
public:
    // The text is valid only during the call of `use`.
    virtual void ToText(const void* value, FunctionRef<void(std::string_view text)> use) const = 0;
    virtual bool FromText(void* value, std::string_view text) const = 0;

protected:
    WrittenType() : ValueType(ValueKind::Written) {}
    ~WrittenType() = default;
};

// One member of a record.
class Member {
public:
    std::string_view Name;
    const ValueType& Type() const { return _type(); }
    void* In(void* record) const { return static_cast<char*>(record) + _offset; }
    const void* In(const void* record) const { return static_cast<const char*>(record) + _offset; }

    Member(std::string_view name, const ValueType& (*type)(), ptrdiff_t offset)
        : Name(name), _type(type), _offset(offset) {}
    // The same member for a class that contains this member's class at an offset.
    Member Shifted(ptrdiff_t offset) const { return {Name, _type, _offset + offset}; }

private:
    const ValueType& (*_type)();
    ptrdiff_t _offset;
};

// The description of a record class, created by DEFINE_RECORD.
class RecordType {
public:
    RecordType(std::string_view name, std::string_view fullName, const std::type_info& type,
               const ValueType& (*asValue)());
    // Adds the members of the base class, which is at this offset.
    void Inherit(const RecordType& base, ptrdiff_t offset);
    // If several members have the same name, only the most derived one is stored.
    void AddMember(std::string_view name, const ValueType& (*type)(), ptrdiff_t offset);

    std::string_view Name;      // "BattlePassData"
    std::string_view FullName;  // "Model.LiveOps.BattlePassData"
    const std::type_info& Class;
    const RecordType* Base = nullptr;  // the described base class, if any
    std::vector<Member> Members;       // those of the base class first
    void* (*New)() = nullptr;          // null for a class that can't be made without arguments
    void (*Delete)(void*) = nullptr;
    void* (*ToBase)(void*) = nullptr;  // converts to the described base class

    const Member* Find(std::string_view member) const;
    bool IsOrDerivesFrom(const RecordType& type) const;
    // Converts the pointer to one to the given base class, which must be one.
    void* Cast(void* record, const RecordType& base) const;
    // A record with default values, for comparisons.
    const void* Defaults() const;

    // The type of a value that is this record.
    const ValueType& AsValue() const { return _asValue(); }

    // The description of an object's actual class. Null when that class isn't described.
    static const RecordType* Of(const std::type_info& type);
    // All described classes that are the given one or derive from it.
    static std::vector<const RecordType*> AllDerivedFrom(const RecordType& base);
    static void Register(const RecordType& type);

private:
    const ValueType& (*_asValue)();
    mutable void* _defaults = nullptr;
};

// The description of any type that a record can contain. Include define.h where a new type is used.
template <class T>
const ValueType& ValueTypeOf();

// Defined by DEFINE_RECORD in one source file; a linker error here means that the line is missing there.
template <class T>
struct RecordOf {
    static const RecordType& Get();
};

// The description of a value, found without define.h for records.
template <class T>
const ValueType& DescriptionOf() {
    if constexpr (requires { typename T::DescribedBase; }) {
        return RecordOf<T>::Get().AsValue();
    } else {
        return ValueTypeOf<T>();
    }
}

// A table of the classes that may be created by name. Every reader has its own, since short names may repeat. For an
// unknown name it returns null and never guesses.
class RecordTable {
public:
    RecordTable(std::initializer_list<const RecordType* (*)()> types);
    template <class... Ts>
    static RecordTable Of() {
        return RecordTable({(+[] { return &RecordOf<Ts>::Get(); })...});
    }
    // By short or full name.
    const RecordType* Find(std::string_view name) const;
    std::span<const RecordType* const> All() const { return _types; }

private:
    std::vector<const RecordType*> _types;
    OrderedMap<std::string, const RecordType*> _byName;
};

}  // namespace engine
