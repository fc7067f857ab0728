/*
 * Turns the BOUND line of a class into a table of BoundMember entries and registers it.
 * RegisterBoundOf handles the base first, then DescribeBound passes the listed members to
 * BoundTable::Add, which chooses by the member's type what can be read, written, called or
 * listened to. The member pointer is a template argument, so the resulting functions capture
 * nothing and fit into plain function pointers. They cast the owner without a check, so an entry
 * may be used only with an object of the class it was made for, or of one derived from it.
 */
#pragma once

#include <type_traits>

#include "engine/binding/bound_member.h"
#include "engine/binding/observable_list.h"
#include "engine/binding/property.h"
#include "engine/records/define.h"

// For a view model that is no component, in its source file and outside of any namespace. Components need only
// DEFINE_COMPONENT.
#define DEFINE_VIEW_MODEL(T) \
    DEFINE_RECORD(T)         \
    [[maybe_unused]] static const bool ENGINE_UNIQUE(boundClass) = ::engine::detail::RegisterBoundOf<T>();

namespace engine::detail {

// The type in which a parameter or a result is stored.
template <class T>
using Kept = std::conditional_t<std::is_same_v<std::decay_t<T>, std::string_view>, std::string, std::decay_t<T>>;

template <class Method>
struct MethodShape;
template <class Owner, class Result, class... Parameters>
struct MethodShape<Result (Owner::*)(Parameters...)> {
    using Class = Owner;
    static constexpr bool kIsGetter = false;

    template <auto kMethod>
    static Task<> Call(Tracked& owner, [[maybe_unused]] const BoundValue& argument) {
        static_assert(sizeof...(Parameters) <= 1, "A bound method takes no argument or one.");
        auto call = [&]() -> Result {
            // Without a parameter the pack is empty and the argument is ignored. Otherwise As
            // converts it and throws before the method runs if it doesn't fit.
            return (static_cast<Owner&>(owner).*kMethod)(argument.As<Kept<Parameters>>()...);
        };
        if constexpr (requires(Result result) { result.Forget(); }) {
            // Wraps a task of whatever result into a plain Task<>. The task is a parameter and not
            // a capture, so the coroutine's own frame keeps it alive while it waits.
            return [](Result task) -> Task<> { co_await task; }(call());
        } else {
            // The method has finished here, and its result, if there is one, is dropped.
            call();
            return DoneTask();
        }
    }
};
// A const method that takes nothing and returns a value is read like data. One that returns void
// or Task<>, or takes an argument, is still called, through the inherited Call.
template <class Owner, class Result, class... Parameters>
struct MethodShape<Result (Owner::*)(Parameters...) const> : MethodShape<Result (Owner::*)(Parameters...)> {
    static constexpr bool kIsGetter =
        sizeof...(Parameters) == 0 && !std::is_void_v<Result> && !std::is_same_v<Result, Task<>>;
};

// Converts the names of a BOUND line into members.
template <class Self>
struct BoundTable {
    std::vector<BoundMember> Members;

    template <auto kMember, class Setter>
    void Add(std::string_view name, Setter) {
        BoundMember& member = Members.emplace_back(BoundMember{name});
        if constexpr (!std::is_member_function_pointer_v<decltype(kMember)>) {
            // The null pointer only carries the type that selects an AddData overload; nobody
            // reads through it.
            AddData<kMember, Setter>(
                member,
                static_cast<std::remove_reference_t<decltype(Read<kMember>(std::declval<Tracked&>()))>*>(nullptr));
        } else if constexpr (MethodShape<decltype(kMember)>::kIsGetter) {
            AddValue<kMember, Setter, Kept<std::invoke_result_t<decltype(kMember), Self&>>>(member);
        } else {
            member.Call = &MethodShape<decltype(kMember)>::template Call<kMember>;
        }
    }

private:
    // Returns a reference for a data member, so that Set can assign to it, and the plain result
    // for a getter.
    template <auto kMember>
    static decltype(auto) Read(Tracked& owner) {
        return std::invoke(kMember, static_cast<Self&>(owner));
    }

    template <class T>
    static void Describe(BoundMember& member) {
        if constexpr (std::is_enum_v<T>) {
            if constexpr (requires { DescribeEnum(T()); }) member.EnumNames = DescribeEnum(T());
        } else if constexpr (std::is_base_of_v<ObservableListBase, T>) {
            member.IsList = true;
            member.Child = &typeid(typename T::Item);
        } else if constexpr (std::is_base_of_v<Tracked, T>) {
            member.Child = &typeid(T);
        } else if constexpr (requires(T pointer) { static_cast<const Tracked*>(&*pointer); }) {
            // Takes the declared type without evaluating anything, so no pointer is followed.
            member.Child = &typeid(decltype(*std::declval<T>()));
        }
    }

    template <auto kMember, class Setter, class T>
    static void AddValue(BoundMember& member) {
        Describe<T>(member);
        member.Get = [](Tracked& owner) { return BoundValue(Read<kMember>(owner)); };
        // The setter's return type mentions SetName, so it can be invoked only where the class has
        // a fitting one. Without it, a getter stays read-only.
        if constexpr (std::is_invocable_v<Setter, Self&, T>) {
            member.Set = [](Tracked& owner, const BoundValue& value) {
                Setter()(static_cast<Self&>(owner), value.As<T>());
            };
        }
    }

    template <auto kMember, class Setter, class T>
    static void AddData(BoundMember& member, T*) {
        // Tracked members and constants get no direct write. For the others, AddValue replaces
        // this Set when a SetName exists.
        if constexpr (!std::is_base_of_v<Tracked, T> && !std::is_const_v<T>) {
            member.Set = [](Tracked& owner, const BoundValue& value) { Read<kMember>(owner) = value.As<T>(); };
        }
        AddValue<kMember, Setter, std::remove_const_t<T>>(member);
    }

    template <auto kMember, class Setter, class T>
    static void AddData(BoundMember& member, Property<T>*) {
        Describe<T>(member);
        member.AsProperty = [](Tracked& owner) -> const PropertyBase* { return &Read<kMember>(owner); };
        member.Get = [](Tracked& owner) { return BoundValue(*Read<kMember>(owner)); };
        // Writes through the property's own assignment, even if a SetName stands beside it.
        member.Set = [](Tracked& owner, const BoundValue& value) { Read<kMember>(owner) = value.As<T>(); };
    }

    template <auto kMember, class Setter, class... Arguments>
    static void AddData(BoundMember& member, Event<Arguments...>*) {
        member.Listen = [](Tracked& owner, const Tracked& listener, std::function<void(const BoundValue&)> call) {
            // An event without arguments passes an empty value, and one argument is passed as it
            // is. More than one doesn't compile.
            Read<kMember>(owner).Add(listener, [call](Arguments... arguments) { call(BoundValue(arguments...)); });
        };
    }
};

template <class T>
bool RegisterBoundOf() {
    if constexpr (requires { &T::BoundHere; }) {
        // A base class may be a plain DEFINE_RECORD.
        if constexpr (!std::is_void_v<typename T::DescribedBase>) RegisterBoundOf<typename T::DescribedBase>();
        BoundTable<T> table;
        // An inherited BoundHere has the type of the base that declares it. A class without a
        // BOUND line of its own thus adds no members, since its base has registered them.
        if constexpr (std::is_same_v<T, typename MethodShape<decltype(&T::BoundHere)>::Class>) {
            T::template DescribeBound<T>(table);
        }
        // Registered even with an empty table, so that FindBoundClass knows the class by its name.
        RegisterBound(RecordOf<T>::Get(), std::move(table.Members));
    }
    return true;
}

}  // namespace engine::detail
