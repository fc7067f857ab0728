/*
 * Turns the text of a route into a path and back. Parsing adds the arguments through Set, which
 * keeps their names unique, and ToText writes them in the stored order.
 */
#include "framework/routes/app_path.h"

#include <algorithm>
#include <stdexcept>

#include "engine/strings/format.h"
#include "engine/strings/strings.h"

namespace game {

using namespace engine;

AppPath::AppPath(std::string_view route) {
    std::vector<std::string> halves = Split(route, '?');
    std::vector<std::string> names = Split(halves[0], '/');
    // "Entity" has one name and throws, while the third name of "Entity/Move/Fast" is ignored.
    if (names.size() < 2)
        throw std::out_of_range(Format("the route \"{0}\" has no action: write Controller/Action", route));
    Controller = std::move(names[0]);
    Action = std::move(names[1]);
    if (halves.size() < 2) return;
    for (const std::string& pair : Split(halves[1], '&')) {
        std::vector<std::string> parts = Split(pair, '=');
        // "x=3" gives x the value 3, a bare "x" gives it none, and a later pair with the same name
        // replaces the value but keeps the place.
        Set(parts[0], parts.size() > 1 ? std::optional(std::move(parts[1])) : std::nullopt);
    }
}

// The pointer leads into Args, so adding another argument may invalidate it.
const AppPath::Argument* AppPath::Find(std::string_view name) const {
    auto found = std::ranges::find(Args, name, &Argument::Name);
    return found == Args.end() ? nullptr : &*found;
}

void AppPath::Set(std::string_view name, std::optional<std::string> value) {
    auto found = std::ranges::find(Args, name, &Argument::Name);
    if (found == Args.end()) {
        Args.push_back({std::string(name), std::move(value)});
    } else {
        found->Value = std::move(value);
    }
}

std::string AppPath::ToText() const {
    constexpr size_t kUsualLength = 80;
    std::string text;
    text.reserve(kUsualLength);
    text.append(Controller).append("/").append(Action);
    const char* separator = "?";
    for (const Argument& argument : Args) {
        text.append(separator).append(argument.Name).append("=");
        // The "=" is already written, so an argument without a value comes out as "x=", not as
        // "x".
        if (argument.Value) text.append(*argument.Value);
        separator = "&";
    }
    return text;
}

}  // namespace game
