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
    CheatValue Default = {};  // the value that the menu shows at first
    CheatType Type = CheatType::Of<void>();
};

// A method whose first parameter gets one value of an enumerator.
struct LinkedCheat {
    int LinkId = 0;
};

// The settings that both pages and entries have.
struct CheatAttribute {
    std::string Name;  // shown in the menu
    int SortingOrder = -1;
    bool IsHidden = false;
    std::optional<CheatColorScheme> ColorScheme;
};

// The description of one entry.
struct CheatMethod : CheatAttribute {
    CheatMethodTypes MethodType = CheatMethodTypes::None;
    std::string MethodName;  // other entries refer to it by this name
    std::vector<std::string> Dependencies;
    std::optional<LinkedCheat> Link;
    std::string CustomViewId;  // a template that replaces the usual one
    std::vector<CheatParameter> Parameters;
    // Needs one converted argument for each parameter.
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

// The description of one page.
struct CheatClass : CheatAttribute {
    std::string TypeName;
    std::vector<CheatMethod> Methods;
};

// Stored by BindCheats for the cheat service.
struct CheatClassBinding {
    CheatClass (*Describe)();
    std::unique_ptr<CheatSet> (*Create)(engine::Container& services);
};

}  // namespace game
