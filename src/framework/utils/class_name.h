#pragma once

#include <string>
#include <typeinfo>

namespace game {

// "game::EntityController"
std::string FullClassName(const std::type_info& type);
// "EntityController"
std::string ShortClassName(const std::type_info& type);

}  // namespace game
