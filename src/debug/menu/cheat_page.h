#pragma once

#include <tuple>
#include <utility>

#include "debug/menu/cheat_markers.h"
#include "debug/menu/cheat_set.h"
#include "framework/utils/class_name.h"

namespace game {

// A page of the debug menu is a class that describes its methods, a line for each, and is bound in its feature's
// installer with BindCheats<HarborCheats>(container):
//
//     class HarborCheats final : public CheatSet {
//     public:
//         static void Describe(CheatPage<HarborCheats>& page) {
//             page.Operation("Send ships", &HarborCheats::SendShips);
//             page.Operation("Add cargo", &HarborCheats::AddCargo, {{"id"}, {"amount", 10}});
//             page.Operation("Add 5 planks", [](HarborCheats& cheats) { cheats.AddCargo("plank", 5); });
//             page.Switch("Fast ships", &HarborCheats::_fastShips, &HarborCheats::OnFastShipsToggleChange);
//         }
//         void SendShips() { Service<HarborService>().SendAll(); }
//
// The page is called like the class unless Describe sets its Name. A method that returns a task runs on by itself.
template <class T>
class CheatPage : public CheatClass {
public:
    using Parameters = std::vector<CheatParameter>;

    // `method` is a member of T, or a lambda whose first parameter is a T&. The reference is valid until the next entry
    // is added.
    template <class Method>
    CheatMethod& Add(CheatMethodTypes type, std::string label, Method method, Parameters parameters = {}) {
        CheatMethod& entry = Methods.emplace_back();
        entry.Name = std::move(label);
        entry.MethodType = type;
        entry.Parameters = std::move(parameters);
        SetMethod(entry, method, decltype(ArgumentsOf(method))());
        return entry;
    }

    template <class Method>
    CheatMethod& Operation(std::string label, Method method, Parameters parameters = {}) {
        return Add(CheatMethodTypes::Operation, std::move(label), method, std::move(parameters));
    }

    // Adds a switch: clicking it changes the state, updates the view, and calls `apply` if there is one.
    CheatMethod& Switch(const std::string& label, CheatSwitch T::* state, void (T::*apply)() = nullptr) {
        auto get = [state](T& cheats) { return (cheats.*state).IsOn; };
        auto listen = [state](T& cheats, CheatCallback callback, bool subscribe) {
            (cheats.*state).Changed.Listen(callback, subscribe);
        };
        auto flip = [state, apply](T& cheats) {
            (cheats.*state).IsOn = !(cheats.*state).IsOn;
            (cheats.*state).Changed.Raise();
            if (apply) (cheats.*apply)();
        };
        Add(CheatMethodTypes::DataGetter, "", get).Named("Get " + label).Hidden();
        Add(CheatMethodTypes::Listener, "", listen).Named("Listen " + label);
        return Add(CheatMethodTypes::Toggle, label, flip).DependsOn({"Get " + label, "Listen " + label});
    }

private:
    template <class... Arguments>
    struct Types {};

    template <class Result, class... Arguments>
    static Types<std::decay_t<Arguments>...> ArgumentsOf(Result (T::*)(Arguments...));
    template <class Result, class... Arguments>
    static Types<std::decay_t<Arguments>...> ArgumentsOf(Result (T::*)(Arguments...) const);
    template <class Lambda, class Result, class... Arguments>
    static Types<std::decay_t<Arguments>...> ArgumentsOfCall(Result (Lambda::*)(T&, Arguments...) const);
    template <class Lambda>
    static auto ArgumentsOf(Lambda) -> decltype(ArgumentsOfCall(&Lambda::operator()));

    template <class Method, class... Arguments>
    static void SetMethod(CheatMethod& entry, Method method, Types<Arguments...>) {
        entry.Parameters.resize(sizeof...(Arguments));
        [[maybe_unused]] auto parameter = entry.Parameters.begin();
        ((parameter++->Type = CheatType::Of<Arguments>()), ...);

        entry.Invoke = [method](CheatSet& set, std::span<const CheatValue> values) -> CheatValue {
            [[maybe_unused]] auto value = values.begin();
            // In braces, arguments are evaluated from left to right.
            std::tuple<T&, Arguments...> arguments{static_cast<T&>(set), value++->template As<Arguments>()...};
            using Result = decltype(std::apply(method, arguments));
            if constexpr (std::is_same_v<Result, engine::Task<>>) {
                return set.Start(std::apply(method, arguments)), CheatValue();
            } else if constexpr (std::is_void_v<Result>) {
                return std::apply(method, arguments), CheatValue();
            } else {
                return std::apply(method, arguments);
            }
        };
    }
};

// Without a debug menu this costs nothing: the class is described and created only for the menu.
template <class T>
void BindCheats(engine::Container& container) {
    auto describe = []() -> CheatClass {
        CheatPage<T> page;
        page.Name = page.TypeName = ShortClassName(typeid(T));
        T::Describe(page);
        return page;
    };
    auto create = [](engine::Container& services) -> std::unique_ptr<CheatSet> { return services.Build<T>(); };
    container.BindInstance(std::make_unique<CheatClassBinding>(CheatClassBinding{describe, create}));
}

}  // namespace game
