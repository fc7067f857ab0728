#pragma once

#include <array>
#include <string_view>

#include "framework/routes/app_path.h"
#include "framework/routes/route_value.h"

namespace game {

// The one declaration of a route, with the types and names of its parameters. The caller and the callee use it, so they
// always fit:
//
//     inline constexpr ActionRoute<int, int> kPerformMerge{"Entity", "PerformMerge", "x", "y"};
//
//     return _router.Run(kPerformMerge(x, y));                            in the proxy
//     BindRoute(container, kPerformMerge, &MergeActions::PerformMerge);   in the installer of whoever answers
template <class... Parameters>
struct ActionRoute {
    template <class... Texts>
    requires(sizeof...(Texts) == sizeof...(Parameters))
    constexpr ActionRoute(const char* controller, const char* action, const Texts&... names)
        : Controller(controller), Action(action), Names{std::string_view(names)...} {}

    std::string_view Controller;
    std::string_view Action;
    std::array<std::string_view, sizeof...(Parameters)> Names;

    // The path of one call. Objects and optional arguments without a value are left out.
    AppPath operator()(const Parameters&... arguments) const {
        AppPath path(Controller, Action);
        path.Args.reserve(Names.size());
        [[maybe_unused]] auto name = Names.begin();
        (Add(path, *name++, arguments), ...);
        return path;
    }

private:
    template <class T>
    static void Add(AppPath& path, std::string_view name, const T& value) {
        if constexpr (kIsObjectRef<T>) return;
        if constexpr (kIsNullable<T>) {
            if (!value) return;
        }
        path.Set(name, WriteRouteValue(value));
    }
};

}  // namespace game
