#pragma once

#include <optional>
#include <string>
#include <string_view>
#include <vector>

namespace game {

// A route: "Entity/Move?oldX=1&oldY=2&x=3&y=4".
struct AppPath {
    struct Argument {
        std::string Name;
        std::optional<std::string> Value;  // none for a name without "="
    };

    // Reads a route as it is, without trimming or decoding. Throws std::out_of_range when it has no action.
    explicit AppPath(std::string_view route);
    AppPath(std::string_view controller, std::string_view action) : Controller(controller), Action(action) {}

    std::string Controller;
    std::string Action;
    std::vector<Argument> Args;  // in the order in which their names first came

    const Argument* Find(std::string_view name) const;
    // Replaces the value if there is one with that name.
    void Set(std::string_view name, std::optional<std::string> value);
    std::string ToText() const;
};

}  // namespace game
