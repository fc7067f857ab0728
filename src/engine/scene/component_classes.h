#pragma once

#include <string_view>

namespace engine {

class Component;
class Container;
class Object;
class RecordType;

// Finds a component class that templates may name: one with DEFINE_COMPONENT, by its short name, or by its full name if
// short ones repeat. Null when there is none. Throws std::invalid_argument when the name is ambiguous.
const RecordType* FindComponentClass(std::string_view name);

// Calls the component's Construct methods with the services that they ask for, base classes first.
void InjectComponent(Container& container, Component& component);
// The same for every component of a tree, hidden objects included; parents before children.
void InjectTree(Container& container, Object& root);

}  // namespace engine
