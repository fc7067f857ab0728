/*
 * Keeps one table of bound members by class and searches it by name or by property. A search
 * starts at the given class and climbs through its bases, so the most derived match wins.
 */
#include "engine/binding/bound_member.h"

#include <unordered_map>

#include "engine/records/value_type.h"

namespace engine {
namespace {

std::unordered_map<const RecordType*, std::vector<BoundMember>>& BoundClasses() {
    // Created on the first call, so it exists even when another source file registers a class
    // during static initialization.
    static std::unordered_map<const RecordType*, std::vector<BoundMember>> classes;
    return classes;
}

const BoundMember* FirstBound(const RecordType* type, FunctionRef<bool(const BoundMember&)> fits) {
    for (; type; type = type->Base) {
        auto known = BoundClasses().find(type);
        // A class that isn't registered is skipped, since a base further up may be.
        if (known == BoundClasses().end()) continue;
        for (const BoundMember& member : known->second) {
            if (fits(member)) return &member;
        }
    }
    return nullptr;
}

}  // namespace

void detail::RegisterBound(const RecordType& type, std::vector<BoundMember> members) {
    // The first registration stays. A base is registered again with its derived classes, and
    // pointers to its members must remain valid.
    BoundClasses().try_emplace(&type, std::move(members));
}

const BoundMember* FindBoundMember(const RecordType& type, std::string_view name) {
    return FirstBound(&type, [name](const BoundMember& member) { return member.Name == name; });
}

const RecordType* FindBoundClass(std::string_view name) {
    const RecordType* found = nullptr;
    for (const auto& [type, members] : BoundClasses()) {
        if (type->Name != name && type->FullName != name) continue;
        // The search goes through the whole table, so that a second match is noticed.
        if (found) throw BindingError("several classes are called " + std::string(name) + "; use the full name of one");
        found = type;
    }
    return found;
}

const RecordType* ClassOf(const Tracked& object) { return RecordType::Of(typeid(object)); }

std::string_view BoundNameOf(Tracked& owner, const PropertyBase& property) {
    const BoundMember* found = FirstBound(ClassOf(owner), [&](const BoundMember& member) {
        // Compares addresses within this owner, because a property doesn't know its name here.
        return member.AsProperty && member.AsProperty(owner) == &property;
    });
    return found ? found->Name : std::string_view();
}

}  // namespace engine
