#pragma once

#include <functional>
#include <string>
#include <string_view>
#include <typeinfo>
#include <vector>

#include "framework/routes/i_action_result.h"

namespace game {

// One parameter of an action.
struct ActionMethodArg {
    std::string_view Name;
    const std::type_info* Type;  // without its std::optional
    bool IsNullable;

    // "int x", "float? delay"
    std::string ToText() const;
};

// One action in the table of a controller.
struct ActionMethodDescription {
    std::string_view Name;
    std::vector<ActionMethodArg> Args;
    // Reads the arguments of a matching path and calls the controller.
    std::function<engine::Task<ActionResult>(const AppPath&)> Invoke;

    // The path names this action, has no argument that it doesn't know, and leaves out only what may be left out.
    bool IsMatch(const AppPath& path) const;
    // "Move(int x,int y)"
    std::string ToText() const;
};

}  // namespace game
