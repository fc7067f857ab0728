/*
 * Builds the run-time descriptions through which readers and writers handle records without
 * knowing their C++ types. ValueTypeOf picks a kind of descriptor for a type at compile time and
 * keeps one static object of it, whose methods cast the `void*` they get back to the real type.
 * MakeRecordType collects the offset and type of the members that DescribeMembers visits, puts
 * those of the base in front, and registers the result. Member types are kept as functions and
 * called only on demand, so a record may contain a list of itself or a pointer to itself.
 */
#pragma once

#include <limits>
#include <map>
#include <memory>
#include <set>
#include <stdexcept>
#include <string>
#include <type_traits>
#include <unordered_map>
#include <unordered_set>
#include <utility>

#include "engine/collections/ordered_map.h"
#include "engine/records/text_form.h"
#include "engine/records/value_type.h"

// Makes records known to the readers and writers. Include this only in the source file that defines a record family:
//
//     DEFINE_RECORD(RewardEntry)                                  full name "RewardEntry"
//     DEFINE_NAMED_RECORD(BattlePassData, "Model.LiveOps.BattlePassData")
//
// Both stand outside of any namespace, with the record's own namespace in its name.

#define DEFINE_RECORD(T) DEFINE_NAMED_RECORD(T, ::engine::detail::ShortName(#T))
// The static inside Get makes the description on the first call, whoever calls first. The
// reference on the last line forces such a call while the source file's statics are initialised;
// without it, RecordType::Of would not find a class until something else had asked for it.
#define DEFINE_NAMED_RECORD(T, fullName)                                                             \
    template <>                                                                                      \
    const ::engine::RecordType& ::engine::RecordOf<T>::Get() {                                       \
        static const ::engine::RecordType& type = ::engine::detail::MakeRecordType<T>(#T, fullName); \
        return type;                                                                                 \
    }                                                                                                \
    [[maybe_unused]] static const auto& ENGINE_UNIQUE(recordType) = ::engine::RecordOf<T>::Get();
// The two extra steps let __COUNTER__ expand before ## joins it to the name. Joined directly, each
// use in a file would give the same identifier, and a second record there would not compile.
#define ENGINE_UNIQUE(name) ENGINE_UNIQUE2(name, __COUNTER__)
#define ENGINE_UNIQUE2(name, n) ENGINE_UNIQUE3(name, n)
#define ENGINE_UNIQUE3(name, n) name##n

namespace engine {

// The names are enough for the comparisons in ValueTypeOf. A source file whose records contain one
// of these needs the full class, since Copy assigns it.
class BigInteger;
class Json;

// A reference to something outside the record. Specialise it beside the reference's type (see scene/reference.h).
template <class T>
struct ReferenceForm;

namespace detail {

// "Model::RewardEntry" gives "RewardEntry"; a name without a colon comes back whole. The result
// points into the argument, which has to outlive it, as the macro's string literals do.
constexpr std::string_view ShortName(std::string_view name) {
    size_t colon = name.rfind(':');
    return colon == std::string_view::npos ? name : name.substr(colon + 1);
}

// The typed layer between an abstract description and its final class. The pointers handed in must
// point to exactly a T, as nothing here can check that.
template <class Base, class T>
class Typed : public Base {
public:
    using Base::Base;
    void Copy(const void* from, void* to) const override {
        if constexpr (std::is_copy_assignable_v<T>) {
            *static_cast<T*>(to) = *static_cast<const T*>(from);
        } else {
            // Copy is virtual and so is compiled for move-only types such as std::unique_ptr, too.
            // Throwing instead of refusing to compile lets records with such members be described.
            throw std::logic_error("a value of this type can't be copied");
        }
    }

protected:
    // The derived templates have to write `this->At`, because the name lies in a base class that
    // depends on their parameter.
    static T& At(void* value) { return *static_cast<T*>(value); }
    static const T& At(const void* value) { return *static_cast<const T*>(value); }
};

// For types where the kind says it all: a reader casts straight to the C++ type that belongs to
// the kind, as ReadText does.
template <class T>
struct PlainType final : Typed<ValueType, T> {
    explicit PlainType(ValueKind kind) : Typed<ValueType, T>(kind) {}
};

template <class T>
struct IntegerOf final : Typed<IntegerType, T> {
    // Get and Set of IntegerType pass numbers as int64_t, which can't hold the upper half of the
    // unsigned 64-bit range.
    static_assert(sizeof(T) < 8 || std::is_signed_v<T>, "unsigned 64-bit numbers are not stored");
    IntegerOf() : Typed<IntegerType, T>(sizeof(T), std::is_signed_v<T>) {}
};

template <class T>
struct EnumOf final : Typed<EnumType, T> {
    // DescribeEnum is found by argument-dependent lookup in the enumeration's own namespace, which
    // is why ENUM_NAMES has to stand there. The value T() only selects the overload.
    EnumOf() : Typed<EnumType, T>(sizeof(T), std::is_signed_v<std::underlying_type_t<T>>, DescribeEnum(T())) {}
};

template <class T>
struct RecordValueOf final : Typed<RecordValueType, T> {
    // Asked for on each call, not in the constructor, so describing a value never requires its
    // record to be made first.
    const RecordType& Type() const override { return RecordOf<T>::Get(); }
};

template <class T>
struct ListOf final : Typed<ListType, T> {
    using Item = typename T::value_type;
    const ValueType& Element() const override { return ValueTypeOf<Item>(); }
    size_t Size(const void* list) const override { return this->At(list).size(); }
    void Clear(void* list) const override { this->At(list).clear(); }
    void ForEach(const void* list, FunctionRef<void(const void*)> visit) const override {
        // For std::vector<bool> the item is a temporary copy, so visitors must not keep the
        // address after they return.
        for (const Item& item : this->At(list)) visit(&item);
    }
    void Add(void* list, FunctionRef<void(void*)> fill) const override {
        // Sequences create the element in place and fill it there. The address is good only during
        // `fill`, since a later Add may move the elements. std::vector<bool> has no bool to point
        // to and takes the other way.
        if constexpr (requires(T& t) { t.emplace_back(); } && !std::is_same_v<Item, bool>) {
            fill(&this->At(list).emplace_back());
        } else {
            // Sets need the finished element, because its value decides its place and can't change
            // afterwards. A duplicate is dropped by insert.
            Item item{};
            fill(&item);
            this->At(list).insert(this->At(list).end(), std::move(item));
        }
    }
};

template <class T>
struct MapOf final : Typed<MapType, T> {
    using KeyItem = typename T::key_type;
    using ValueItem = typename T::mapped_type;
    const ValueType& Key() const override { return ValueTypeOf<KeyItem>(); }
    const ValueType& Value() const override { return ValueTypeOf<ValueItem>(); }
    size_t Size(const void* map) const override { return this->At(map).size(); }
    void Clear(void* map) const override { this->At(map).clear(); }
    void ForEach(const void* map, FunctionRef<void(const void*, const void*)> visit) const override {
        for (const auto& [key, value] : this->At(map)) visit(&key, &value);
    }
    // Key and value are completed outside the map, so an exception from either callback leaves the
    // map as it was. Adding "a" = 1 and then "a" = 2 leaves one pair with 2.
    void Add(void* map, FunctionRef<void(void*)> fillKey, FunctionRef<void(void*)> fill) const override {
        KeyItem key{};
        fillKey(&key);
        ValueItem value{};
        fill(&value);
        this->At(map)[key] = std::move(value);
    }
};

// The same steps for OrderedMap, whose methods are spelled Size and Clear, so the general template
// doesn't fit it.
template <class K, class V>
struct MapOf<OrderedMap<K, V>> final : Typed<MapType, OrderedMap<K, V>> {
    const ValueType& Key() const override { return ValueTypeOf<K>(); }
    const ValueType& Value() const override { return ValueTypeOf<V>(); }
    size_t Size(const void* map) const override { return this->At(map).Size(); }
    void Clear(void* map) const override { this->At(map).Clear(); }
    void ForEach(const void* map, FunctionRef<void(const void*, const void*)> visit) const override {
        for (const auto& [key, value] : this->At(map)) visit(&key, &value);
    }
    void Add(void* map, FunctionRef<void(void*)> fillKey, FunctionRef<void(void*)> fill) const override {
        K key{};
        fillKey(&key);
        V value{};
        fill(&value);
        this->At(map)[key] = std::move(value);
    }
};

template <class T>
struct OptionalOf final : Typed<OptionalType, std::optional<T>> {
    const ValueType& Element() const override { return ValueTypeOf<T>(); }
    const void* Get(const void* optional) const override {
        const auto& value = this->At(optional);
        return value ? &*value : nullptr;
    }
    // Drops the old value and starts from a fresh one: members that the reader doesn't set have
    // their defaults, not what was there before. Pointers from an earlier Get are no longer valid.
    void* Emplace(void* optional) const override { return &this->At(optional).emplace(); }
    void Reset(void* optional) const override { this->At(optional).reset(); }
};

template <class Pointer>
struct PointerOf final : Typed<PointerType, Pointer> {
    using T = std::remove_const_t<typename Pointer::element_type>;
    const RecordType& Declared() const override { return RecordOf<T>::Get(); }
    RecordView Get(const void* pointer) const override {
        const T* record = this->At(pointer).get();
        if (!record) return {};
        if constexpr (std::is_polymorphic_v<T>) {
            // For a polymorphic class, typeid gives the class the object really has, so a derived
            // record is written with its own members too.
            const RecordType* type = RecordType::Of(typeid(*record));
            if (!type) throw std::logic_error(std::string("no DEFINE_RECORD for the class ") + typeid(*record).name());
            // Member offsets count from the start of the whole object, and this cast finds it. If
            // T is a base at offset 16, a pointer to address 1016 becomes 1000.
            return {dynamic_cast<const void*>(record), type};
        } else {
            // Without virtual functions the actual class can't be found out, so the declared one
            // is reported.
            return {record, &Declared()};
        }
    }
    void* Emplace(void* pointer, const RecordType& type) const override {
        // Both checks come before anything is created, so the pointer keeps its old record when
        // this throws.
        if (!type.New || !type.IsOrDerivesFrom(Declared())) {
            throw std::invalid_argument(std::string(type.Name) + " can't stand for " + std::string(Declared().Name));
        }
        void* record = type.New();
        // Cast goes up base by base and adjusts the address where a base doesn't lie at the start.
        // The caller gets `record` instead, the address that fits the member offsets of `type`.
        this->At(pointer) = Pointer(static_cast<T*>(type.Cast(record, Declared())));
        return record;
    }
    void Reset(void* pointer) const override { this->At(pointer) = nullptr; }
};

template <class T>
struct WrittenOf final : Typed<WrittenType, T> {
    void ToText(const void* value, FunctionRef<void(std::string_view)> use) const override {
        // Write may return a FixedText or a string by value. It lives until the end of this
        // statement, which is why the text goes to a callback and isn't returned.
        use(TextForm<T>::Write(this->At(value)));
    }
    bool FromText(void* value, std::string_view text) const override {
        return TextForm<T>::Read(this->At(value), text);
    }
};

// These flags recognise a template whatever its arguments are: false in general, true in the
// specialisation.
template <class T>
inline constexpr bool kIsOptional = false;
template <class T>
inline constexpr bool kIsOptional<std::optional<T>> = true;
template <class T>
inline constexpr bool kIsPointer = false;
template <class T>
inline constexpr bool kIsPointer<std::shared_ptr<T>> = true;
template <class T>
inline constexpr bool kIsPointer<std::unique_ptr<T>> = true;
template <class T>
inline constexpr bool kIsOrderedMap = false;
template <class K, class V>
inline constexpr bool kIsOrderedMap<OrderedMap<K, V>> = true;

// Whether the type has a complete specialisation of a form.
template <class Form>
concept Complete = requires { sizeof(Form); };

// Runs once per class, from the static in DEFINE_NAMED_RECORD. The description is never freed,
// since the registry, tables and derived records keep pointers to it.
template <class T>
const RecordType& MakeRecordType(std::string_view name, std::string_view fullName) {
    auto* type = new RecordType(ShortName(name), fullName, typeid(T), &ValueTypeOf<T>);
    using Base = typename T::DescribedBase;
    // To calculate offsets from member pointers, an address is enough; no object is created.
    alignas(T) static char place[sizeof(T)];
    T* self = reinterpret_cast<T*>(place);
    if constexpr (!std::is_void_v<Base>) {
        static_assert(std::is_base_of_v<Base, T>);
        // RecordOf<Base>::Get makes the base description now if it doesn't exist yet, so the order
        // in which source files are initialised doesn't matter. This must come before the class's
        // own members, which replace inherited ones of the same name.
        type->Inherit(RecordOf<Base>::Get(), reinterpret_cast<char*>(static_cast<Base*>(self)) - place);
        type->ToBase = [](void* record) -> void* { return static_cast<Base*>(static_cast<T*>(record)); };
    }
    T::DescribeMembers([&](std::string_view member, auto pointer) {
        using Value = std::remove_reference_t<decltype(self->*pointer)>;
        // With a 32-byte std::string, `std::string Id; int Amount;` gives the offsets 0 and 32.
        // ValueTypeOf is passed as a function, not called.
        type->AddMember(member, &ValueTypeOf<Value>, reinterpret_cast<char*>(&(self->*pointer)) - place);
    });
    // The parentheses matter: they zero plain members without an initialiser, unless the class has
    // a constructor of its own. New stays null for abstract classes.
    if constexpr (std::is_default_constructible_v<T>) type->New = []() -> void* { return new T(); };
    if constexpr (std::is_destructible_v<T>) type->Delete = [](void* record) { delete static_cast<T*>(record); };
    // Comes last, so that nobody finds a half-filled description.
    RecordType::Register(*type);
    return *type;
}

}  // namespace detail

template <class T>
const ValueType& ValueTypeOf() {
    using namespace detail;
    // The order of the branches decides: bool comes before the integers because it counts as one
    // of them.
    if constexpr (std::is_same_v<T, bool>) {
        static const PlainType<T> type(ValueKind::Bool);
        return type;
    } else if constexpr (std::is_integral_v<T>) {
        static const IntegerOf<T> type;
        return type;
    } else if constexpr (std::is_same_v<T, float>) {
        static const PlainType<T> type(ValueKind::Float);
        return type;
    } else if constexpr (std::is_same_v<T, double>) {
        static const PlainType<T> type(ValueKind::Double);
        return type;
    } else if constexpr (std::is_same_v<T, std::string>) {
        // A string has a value_type as well and would otherwise end up as a list of characters.
        static const PlainType<T> type(ValueKind::Text);
        return type;
    } else if constexpr (std::is_same_v<T, BigInteger>) {
        static const PlainType<T> type(ValueKind::BigInteger);
        return type;
    } else if constexpr (std::is_same_v<T, Json>) {
        static const PlainType<T> type(ValueKind::Json);
        return type;
    } else if constexpr (std::is_enum_v<T>) {
        static const EnumOf<T> type;
        return type;
    } else if constexpr (kIsOptional<T>) {
        static const OptionalOf<typename T::value_type> type;
        return type;
    } else if constexpr (kIsPointer<T>) {
        static const PointerOf<T> type;
        return type;
    } else if constexpr (Complete<ReferenceForm<T>>) {
        return ReferenceForm<T>::Type();
    } else if constexpr (Complete<TextForm<T>>) {
        // Stands before maps and lists, so a container with a TextForm is written as text. The
        // specialisation must be visible wherever the type is used here, or a later branch takes
        // it.
        static const WrittenOf<T> type;
        return type;
    } else if constexpr (kIsOrderedMap<T> || requires { typename T::mapped_type; }) {
        // Maps have a value_type too, so they must be caught before the lists.
        static const MapOf<T> type;
        return type;
    } else if constexpr (requires { typename T::value_type; }) {
        static const ListOf<T> type;
        return type;
    } else {
        // What is left counts as a record and needs a RecordOf.
        static const RecordValueOf<T> type;
        return type;
    }
}

}  // namespace engine
