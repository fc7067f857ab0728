#pragma once

#include <functional>
#include <span>
#include <string_view>
#include <typeinfo>
#include <vector>

#include "engine/binding/bound_value.h"
#include "engine/tasks/task.h"

namespace engine {

class PropertyBase;
class RecordType;

// A member from a BOUND line. Functions that it doesn't support are null.
struct BoundMember {
    std::string_view Name;
    BoundValue (*Get)(Tracked& owner) = nullptr;
    void (*Set)(Tracked& owner, const BoundValue& value) = nullptr;
    Task<> (*Call)(Tracked& owner, const BoundValue& argument) = nullptr;
    // Listens to an event for as long as the listener lives.
    void (*Listen)(Tracked& owner, const Tracked& listener, std::function<void(const BoundValue&)> call) = nullptr;
    const PropertyBase* (*AsProperty)(Tracked& owner) = nullptr;

    // Used to check names without running the game.
    const std::type_info* Child = nullptr;  // the class of the view model that it holds, or of a list's items
    bool IsList = false;
    std::span<const EnumName> EnumNames;
};

// Null when neither the class nor one of its bases binds the name.
const BoundMember* FindBoundMember(const RecordType& type, std::string_view name);
// Finds a class that binds something, itself or through a base. Null when there is none of that name.
const RecordType* FindBoundClass(std::string_view name);
// Null for an object whose class isn't described.
const RecordType* ClassOf(const Tracked& object);
// Empty for a property that isn't listed.
std::string_view BoundNameOf(Tracked& owner, const PropertyBase& property);

namespace detail {
void RegisterBound(const RecordType& type, std::vector<BoundMember> members);
}

}  // namespace engine
