#pragma once

#include <string_view>
#include <type_traits>
#include <utility>
#include <vector>

#include "engine/container/injected.h"

// Creates objects with constructor parameters from a container. It finds out the parameters by trying the constructor
// with arguments that convert to any type. It uses the constructor with the fewest parameters.
namespace engine::detail {

void* TryResolve(Container& container, const TypeKey& type, std::string_view id = {});
std::vector<void*> ResolveAll(Container& container, const TypeKey& type);

// Creates a parameter that is taken by value. Not defined for other types.
template <class T>
struct ByValue;
template <class T>
struct ByValue<Lazy<T>> {
    static Lazy<T> Resolve(Container& container) { return Lazy<T>(container); }
};
template <class T>
struct ByValue<InScene<T>> {
    static InScene<T> Resolve(Container&) { return {}; }
};
template <class T>
struct ByValue<All<T>> {
    static All<T> Resolve(Container& container) { return All<T>(ResolveAll(container, kTypeKey<T>)); }
};
template <class T, TextLiteral Id>
struct ByValue<Named<T, Id>> {
    static Named<T, Id> Resolve(Container& container) {
        return *static_cast<T*>(detail::Resolve(container, kTypeKey<T>, Id));
    }
};
template <class T>
struct ByValue<Optional<T>> {
    static Optional<T> Resolve(Container& container) {
        return Optional<T>(static_cast<T*>(TryResolve(container, kTypeKey<T>)));
    }
};

template <class T>
concept TakenByValue = requires { sizeof(ByValue<T>); };
// Numbers and pointers are never injected.
template <class T>
concept TakenByReference = (std::is_class_v<T> || std::is_enum_v<T>) && !TakenByValue<std::remove_const_t<T>>;

struct Argument {
    Container& From;

    template <TakenByReference T>
    operator T&() const {
        return *static_cast<T*>(Resolve(From, kTypeKey<std::remove_const_t<T>>));
    }
    template <TakenByValue T>
    operator T() const {
        return ByValue<T>::Resolve(From);
    }
};

// For constructors with a single argument: it must not be taken for an object to copy.
template <class Owner>
struct OnlyArgument {
    Container& From;

    template <TakenByReference T>
    requires(!std::is_same_v<std::remove_const_t<T>, Owner>)
    operator T&() const {
        return Argument{From};
    }
    template <TakenByValue T>
    operator T() const {
        return ByValue<T>::Resolve(From);
    }
};

inline constexpr size_t kMostParameters = 40;

template <class T, size_t Index>
using ArgumentAt = Argument;

template <class...>
struct Types {};

// How many injected arguments follow the given ones.
template <class T, class... Given, class... Injected>
consteval size_t CountInjected(Types<Given...> given, Types<Injected...>) {
    if constexpr (std::is_constructible_v<T, Given..., Injected...>) {
        return sizeof...(Injected);
    } else if constexpr (sizeof...(Injected) == kMostParameters) {
        static_assert(!sizeof(T),
                      "The container can't build this class. It needs a public constructor that takes references to "
                      "classes, or Lazy, All, Named, Optional and InScene by value. Otherwise bind it with a factory.");
    } else {
        return CountInjected<T>(given, Types<Injected..., Argument>());
    }
}

template <class T, class... Given, size_t... Index>
T* ConstructWith(Container& container, std::index_sequence<Index...>, Given&&... given) {
    // Braces resolve the arguments from left to right.
    return new T{std::forward<Given>(given)..., ArgumentAt<T, Index>{container}...};
}

template <class T, class... Given>
T* Construct(Container& container, Given&&... given) {
    if constexpr (sizeof...(Given) > 0) {
        constexpr size_t count = CountInjected<T>(Types<Given...>(), Types<>());
        return ConstructWith<T>(container, std::make_index_sequence<count>(), std::forward<Given>(given)...);
    } else if constexpr (std::is_default_constructible_v<T>) {
        return new T();
    } else if constexpr (std::is_constructible_v<T, OnlyArgument<T>>) {
        return new T{OnlyArgument<T>{container}};
    } else {
        constexpr size_t count = CountInjected<T>(Types<>(), Types<Argument, Argument>());
        return ConstructWith<T>(container, std::make_index_sequence<count>());
    }
}

// Construct methods take the same parameters as constructors.
template <class T>
concept HasConstruct = requires { &T::Construct; };

template <class Owner, class... Parameters>
struct ConstructCall {
    // A constructor call in braces resolves the arguments from left to right.
    ConstructCall(Owner& owner, void (Owner::*method)(Parameters...), Parameters... arguments) {
        (owner.*method)(static_cast<Parameters&&>(arguments)...);
    }
};
template <class>
using ArgumentFor = Argument;

template <class Owner, class... Parameters>
void CallConstruct(Container& container, Owner& owner, void (Owner::*method)(Parameters...)) {
    ConstructCall<Owner, Parameters...>{owner, method, ArgumentFor<Parameters>{container}...};
}

template <class Owner, class... Parameters>
Owner* OwnerOfMethod(void (Owner::*)(Parameters...));

// C++ can't list the bases of a class, but RECORD_FROM can.
template <class T>
struct KnownBase {
    using Type = void;
};
template <class T>
requires requires { typename T::DescribedBase; }
struct KnownBase<T> {
    using Type = typename T::DescribedBase;
};

// Base classes first. A Construct that is only inherited runs once.
template <class T>
void Inject(Container& container, T& object) {
    using Base = typename KnownBase<T>::Type;
    if constexpr (!std::is_void_v<Base>) Inject<Base>(container, object);
    if constexpr (HasConstruct<T>) {
        using Owner = std::remove_pointer_t<decltype(OwnerOfMethod(&T::Construct))>;
        if constexpr (!std::is_base_of_v<Owner, Base>) CallConstruct<Owner>(container, object, &T::Construct);
    }
}

}  // namespace engine::detail
