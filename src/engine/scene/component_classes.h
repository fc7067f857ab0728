#pragma once

#include <string_view>

namespace engine {

class Component;
class Container;
class Object;
class RecordType;

// The component classes that templates may name: all those with DEFINE_COMPONENT, by short name, or by full name where
// short ones repeat. Null when there is none; throws std::invalid_argument when the name fits several.
const RecordType* FindComponentClass(std::string_view name);

// Calls the component's Construct methods with what they ask for, base classes first.
void InjectComponent(Container& container, Component& component);
// The same for every component of a tree, hidden objects included; parents before children.
void InjectTree(Container& container, Object& root);

}  // namespace engine
