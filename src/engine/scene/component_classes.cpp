/*
 * Keeps a registry of component classes, by C++ type for injection and by name for lookup.
 * RegisterComponent fills both tables, and the other functions only read them. The tables keep
 * pointers to the record types and views of their names, so these must stay alive.
 */
#include "engine/scene/component_classes.h"

#include <stdexcept>
#include <string>
#include <typeindex>
#include <unordered_map>

#include "engine/scene/define_component.h"
#include "engine/scene/object.h"

namespace engine {
namespace {

struct Class {
    const RecordType* Type;
    detail::Injector Inject;
};

std::unordered_map<std::type_index, Class>& Classes() {
    // Built at the first call, so it is ready even when a class registers during static
    // initialization.
    static std::unordered_map<std::type_index, Class> classes;
    return classes;
}

std::unordered_multimap<std::string_view, const RecordType*>& Names() {
    static std::unordered_multimap<std::string_view, const RecordType*> names;
    return names;
}

}  // namespace

void detail::RegisterComponent(const RecordType& type, Injector injector) {
    // A repeated registration stops here. A second entry in the names would make the class look
    // ambiguous.
    if (!Classes().emplace(type.Class, Class{&type, injector}).second) return;
    Names().emplace(type.Name, &type);
    // With equal names, a second entry would make FindComponentClass count one class twice.
    if (type.FullName != type.Name) Names().emplace(type.FullName, &type);
}

const RecordType* FindComponentClass(std::string_view name) {
    auto [first, last] = Names().equal_range(name);
    if (first == last) return nullptr;
    if (std::next(first) != last) {
        throw std::invalid_argument("several component classes are called " + std::string(name) +
                                    "; use the full name of one");
    }
    return first->second;
}

void InjectComponent(Container& container, Component& component) {
    // A component without DEFINE_COMPONENT has no Construct methods.
    auto known = Classes().find(typeid(component));
    if (known != Classes().end()) known->second.Inject(container, component);
}

void InjectTree(Container& container, Object& root) {
    // An object's own components are injected before those of its children.
    for (const auto& component : root.Components()) InjectComponent(container, *component);
    for (Object* child : root.Children()) InjectTree(container, *child);
}

}  // namespace engine
