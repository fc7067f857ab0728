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
    // Reads the arguments from a matching path and calls the controller.
    std::function<engine::Task<ActionResult>(const AppPath&)> Invoke;

    // Whether the path has the name of this action, no unknown argument, and all arguments that aren't optional.
    bool IsMatch(const AppPath& path) const;
    // "Move(int x,int y)"
    std::string ToText() const;
};

}  // namespace game
