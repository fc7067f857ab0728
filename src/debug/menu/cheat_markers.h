#pragma once

#include <functional>
#include <memory>
#include <optional>
#include <span>
#include <string>
#include <vector>

#include "debug/menu/cheat_colors.h"
#include "debug/menu/cheat_value.h"

namespace engine {
class Container;
}

namespace game {

class CheatSet;

enum class CheatMethodTypes { None, Operation, DataGetter, ImageGetter, Listener, Toggle, Range, Enumerator, Message };
ENUM_NAMES(CheatMethodTypes, None, Operation, DataGetter, ImageGetter, Listener, Toggle, Range, Enumerator, Message)

struct CheatParameter {
    std::string Name;
    CheatValue Default = {};  // what the menu offers at first
    CheatType Type = CheatType::Of<void>();
};

// The first parameter of such a method takes one value of an enumerator.
struct LinkedCheat {
    int LinkId = 0;
};

// What pages and entries can both say of themselves.
struct CheatAttribute {
    std::string Name;  // as the menu shows it
    int SortingOrder = -1;
    bool IsHidden = false;
    std::optional<CheatColorScheme> ColorScheme;
};

// One entry as its class describes it.
struct CheatMethod : CheatAttribute {
    CheatMethodTypes MethodType = CheatMethodTypes::None;
    std::string MethodName;  // by which others depend on it
    std::vector<std::string> Dependencies;
    std::optional<LinkedCheat> Link;
    std::string CustomViewId;  // a template in place of the usual one
    std::vector<CheatParameter> Parameters;
    // Takes one converted argument for each parameter.
    std::function<CheatValue(CheatSet&, std::span<const CheatValue>)> Invoke;

    CheatMethod& Named(std::string methodName) { return MethodName = std::move(methodName), *this; }
    CheatMethod& DependsOn(std::vector<std::string> methodNames) {
        return Dependencies = std::move(methodNames), *this;
    }
    CheatMethod& Hidden() { return IsHidden = true, *this; }
    CheatMethod& Linked() { return Link.emplace(), *this; }
    CheatMethod& Sorted(int order) { return SortingOrder = order, *this; }
    CheatMethod& Colored(CheatColorScheme scheme) { return ColorScheme = scheme, *this; }
    CheatMethod& WithView(std::string viewId) { return CustomViewId = std::move(viewId), *this; }
};

// One page as its class describes it.
struct CheatClass : CheatAttribute {
    std::string TypeName;
    std::vector<CheatMethod> Methods;
};

// What BindCheats leaves for the cheat service.
struct CheatClassBinding {
    CheatClass (*Describe)();
    std::unique_ptr<CheatSet> (*Create)(engine::Container& services);
};

}  // namespace game
