#include "engine/records/value_type.h"

#include <algorithm>
#include <stdexcept>
#include <typeindex>
#include <unordered_map>

namespace engine {
namespace {

std::unordered_map<std::type_index, const RecordType*>& Registered() {
    static std::unordered_map<std::type_index, const RecordType*> types;
    return types;
}

}  // namespace

std::optional<int64_t> EnumType::ValueOf(std::string_view name) const {
    auto found = std::ranges::find(Names, name, &EnumName::Name);
    return found == Names.end() ? std::nullopt : std::optional(found->Value);
}

std::string_view EnumType::NameOf(int64_t value) const {
    auto found = std::ranges::find(Names, value, &EnumName::Value);
    return found == Names.end() ? std::string_view() : found->Name;
}

const Member* RecordType::Find(std::string_view member) const {
    // The most derived member of a name wins.
    auto found = std::find_if(Members.rbegin(), Members.rend(), [member](const Member& m) { return m.Name == member; });
    return found == Members.rend() ? nullptr : &*found;
}

bool RecordType::IsOrDerivesFrom(const RecordType& type) const {
    return this == &type || (Base && Base->IsOrDerivesFrom(type));
}

void* RecordType::Cast(void* record, const RecordType& base) const {
    if (this == &base) return record;
    if (!Base) throw std::invalid_argument(std::string(Name) + " is no " + std::string(base.Name));
    return Base->Cast(ToBase(record), base);
}

const void* RecordType::Defaults() const {
    if (!_defaults && New) _defaults = New();
    return _defaults;
}

const RecordType* RecordType::Of(const std::type_info& type) {
    auto found = Registered().find(type);
    return found == Registered().end() ? nullptr : found->second;
}

void RecordType::Register(const RecordType& type) { Registered().emplace(type.Class, &type); }

RecordTable::RecordTable(std::initializer_list<const RecordType* (*)()> types) {
    for (auto get : types) _types.push_back(get());
}

const RecordType* RecordTable::Find(std::string_view name) const {
    auto found = std::ranges::find_if(_types, [name](auto* t) { return t->Name == name || t->FullName == name; });
    return found == _types.end() ? nullptr : *found;
}

std::vector<const RecordType*> RecordTable::DerivedFrom(const RecordType& base) const {
    std::vector<const RecordType*> derived;
    std::ranges::copy_if(_types, std::back_inserter(derived), [&base](auto* t) { return t->IsOrDerivesFrom(base); });
    return derived;
}

}  // namespace engine
