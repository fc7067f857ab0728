#pragma once

#include <string_view>
#include <typeinfo>

#include "framework/routes/app_path.h"
#include "framework/routes/route_value.h"

namespace game {

// The name of a controller class in routes: "Entity" for EntityController.
std::string RouteNameOf(const std::type_info& controllerClass);

// Builds a path piece by piece, for routes without an ActionRoute:
// PathBuilder::Controller("Entity").Action("Move").AddArg("x", 3).Build()
class PathBuilder {
public:
    static PathBuilder Controller(std::string_view name) { return PathBuilder(name); }
    template <class T>
    static PathBuilder Controller() {
        return PathBuilder(RouteNameOf(typeid(T)));
    }

    PathBuilder& Action(std::string_view name) {
        _path.Action = name;
        return *this;
    }
    template <class T>
    PathBuilder& AddArg(std::string_view name, const T& value) {
        _path.Set(name, WriteRouteValue(value));
        return *this;
    }

    std::string ToText() const { return _path.ToText(); }
    AppPath Build() const { return _path; }

private:
    explicit PathBuilder(std::string_view controller) : _path(controller, "") {}

    AppPath _path;
};

}  // namespace game
