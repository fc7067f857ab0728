/*
 * Demangles the names of types, falling back to the raw name if that fails.
 */
#include "framework/utils/class_name.h"

#include <cxxabi.h>

#include <cstdlib>
#include <memory>

namespace game {

std::string FullClassName(const std::type_info& type) {
    std::unique_ptr<char, void (*)(void*)> name(abi::__cxa_demangle(type.name(), nullptr, nullptr, nullptr), std::free);
    return name ? name.get() : type.name();
}

std::string ShortClassName(const std::type_info& type) {
    std::string name = FullClassName(type);
    // Searches back from the first '<', so that "game::Box<game::Item>" gives "Box<game::Item>".
    size_t colon = name.rfind(':', name.find('<'));
    return colon == std::string::npos ? name : name.substr(colon + 1);
}

}  // namespace game
