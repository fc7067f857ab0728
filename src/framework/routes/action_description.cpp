/*
 * Decides whether a path fits an action and writes actions out as signatures. The router relies on
 * the match to pick the action that it invokes, and puts the signatures in its error when several
 * fit.
 */
#include "framework/routes/action_description.h"

#include <algorithm>

#include "engine/strings/format.h"
#include "engine/strings/strings.h"
#include "framework/utils/class_name.h"

namespace game {

std::string ActionMethodArg::ToText() const {
    // std::string is an alias of a longer template type, so it gets a plain word instead of its
    // type name.
    std::string type = *Type == typeid(std::string) ? "string" : ShortClassName(*Type);
    return engine::Format("{0}{1} {2}", type, IsNullable ? "?" : "", Name);
}

bool ActionMethodDescription::IsMatch(const AppPath& path) const {
    auto isKnown = [this](const AppPath::Argument& given) {
        return std::ranges::find(Args, given.Name, &ActionMethodArg::Name) != Args.end();
    };
    auto isServed = [&path](const ActionMethodArg& parameter) {
        return parameter.IsNullable || path.Find(parameter.Name);
    };
    // With parameters x and optional delay, "x=1" matches; "delay=1" lacks x, and "x=1&z=2" has an
    // unknown name.
    return Name == path.Action && std::ranges::all_of(path.Args, isKnown) && std::ranges::all_of(Args, isServed);
}

std::string ActionMethodDescription::ToText() const {
    std::vector<std::string> parameters;
    for (const ActionMethodArg& parameter : Args) parameters.push_back(parameter.ToText());
    return engine::Format("{0}({1})", Name, engine::Join(parameters, ","));
}

}  // namespace game
