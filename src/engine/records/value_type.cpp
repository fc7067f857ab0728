/*
 * Holds the part of the descriptions that needs no templates: integers of different widths, names
 * of enumerations, the member tables of records and the lookup of classes. Records enter the
 * registry through Register, mostly while statics are initialised, and are then found by C++ class
 * or by name. A RecordTable is separate from the registry and knows just the classes it was given.
 */
#include "engine/records/value_type.h"

#include <algorithm>
#include <stdexcept>
#include <typeindex>
#include <unordered_map>
#include <utility>

#include "engine/records/records_named.h"

namespace engine {
namespace {

// A static inside a function, since records register while other source files are still
// initialising. A global map might not be constructed by then.
std::unordered_map<std::type_index, const RecordType*>& Registered() {
    static std::unordered_map<std::type_index, const RecordType*> types;
    return types;
}

}  // namespace

int64_t IntegerType::Get(const void* value) const {
    switch (Size) {
        case 1: return IsSigned ? *static_cast<const int8_t*>(value) : *static_cast<const uint8_t*>(value);
        case 2: return IsSigned ? *static_cast<const int16_t*>(value) : *static_cast<const uint16_t*>(value);
        // Without int64_t{} both sides would be converted to uint32_t, and -1 would come out as
        // 4294967295. The smaller sizes don't need it, as they widen to int.
        case 4: return IsSigned ? *static_cast<const int32_t*>(value) : int64_t{*static_cast<const uint32_t*>(value)};
        default: return *static_cast<const int64_t*>(value);
    }
}

bool IntegerType::Set(void* value, int64_t number) const {
    // The argument is only there to name the type T.
    auto set = [value, number]<class T>(T) {
        // Compares by value across signs: 200 doesn't fit int8_t, -1 doesn't fit uint32_t. The
        // stored value then stays as it was.
        if (!std::in_range<T>(number)) return false;
        *static_cast<T*>(value) = static_cast<T>(number);
        return true;
    };
    switch (Size) {
        case 1: return IsSigned ? set(int8_t()) : set(uint8_t());
        case 2: return IsSigned ? set(int16_t()) : set(uint16_t());
        case 4: return IsSigned ? set(int32_t()) : set(uint32_t());
        default: return set(int64_t());
    }
}

std::optional<int64_t> EnumType::ValueOf(std::string_view name) const {
    auto found = std::ranges::find(Names, name, &EnumName::Name);
    return found == Names.end() ? std::nullopt : std::optional(found->Value);
}

std::string_view EnumType::NameOf(int64_t value) const {
    // If two names share a number, the one listed first is returned.
    auto found = std::ranges::find(Names, value, &EnumName::Value);
    return found == Names.end() ? std::string_view() : found->Name;
}

RecordType::RecordType(std::string_view name, std::string_view fullName, const std::type_info& type,
                       const ValueType& (*asValue)())
    : Name(name), FullName(fullName), Class(type), _asValue(asValue) {}

void RecordType::Inherit(const RecordType& base, ptrdiff_t offset) {
    Base = &base;
    // The base's list already includes what it inherited, so one level of copying covers the whole
    // chain.
    for (const Member& member : base.Members) Members.push_back(member.Shifted(offset));
}

void RecordType::AddMember(std::string_view name, const ValueType& (*type)(), ptrdiff_t offset) {
    // A redeclared member moves to the end: base members A and B plus an own A give B, A.
    std::erase_if(Members, [name](const Member& member) { return member.Name == name; });
    Members.emplace_back(name, type, offset);
}

const Member* RecordType::Find(std::string_view member) const {
    auto found = std::ranges::find(Members, member, &Member::Name);
    return found == Members.end() ? nullptr : &*found;
}

bool RecordType::IsOrDerivesFrom(const RecordType& type) const {
    // Comparing addresses is enough, since each class has one description.
    return this == &type || (Base && Base->IsOrDerivesFrom(type));
}

void* RecordType::Cast(void* record, const RecordType& base) const {
    if (this == &base) return record;
    if (!Base) throw std::invalid_argument(std::string(Name) + " is no " + std::string(base.Name));
    // Each step converts by one class, since each base may lie at its own offset. Only bases named
    // in RECORD_FROM count.
    return Base->Cast(ToBase(record), base);
}

const void* RecordType::Defaults() const {
    // Made on the first call and then kept; null if the class has no New.
    if (!_defaults && New) _defaults = New();
    return _defaults;
}

const RecordType* RecordType::Of(const std::type_info& type) {
    auto found = Registered().find(type);
    return found == Registered().end() ? nullptr : found->second;
}

std::vector<const RecordType*> RecordType::AllDerivedFrom(const RecordType& base) {
    std::vector<const RecordType*> derived;
    // The map has no fixed order, so neither has the result.
    for (const auto& [index, type] : Registered()) {
        if (type->IsOrDerivesFrom(base)) derived.push_back(type);
    }
    return derived;
}

std::vector<const RecordType*> RecordsNamed(std::string_view name) {
    std::vector<const RecordType*> named;
    for (const auto& [index, type] : Registered()) {
        if (type->Name == name || type->FullName == name) named.push_back(type);
    }
    return named;
}

void RecordType::Register(const RecordType& type) { Registered().emplace(type.Class, &type); }

RecordTable::RecordTable(std::initializer_list<const RecordType* (*)()> types) {
    // Calling the getter makes a description that doesn't exist yet, so a table may itself be a
    // static.
    for (auto get : types) _types.push_back(get());
    // Full names of all classes go in before the first short one, so a short name can't come ahead
    // of another class's equal full name.
    for (const RecordType* type : _types) _byName.TryAdd(type->FullName, type);
    for (const RecordType* type : _types) _byName.TryAdd(type->Name, type);
}

const RecordType* RecordTable::Find(std::string_view name) const {
    const RecordType* const* found = _byName.Find(name);
    return found ? *found : nullptr;
}

}  // namespace engine
