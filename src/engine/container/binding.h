#pragma once

#include <functional>
#include <memory>
#include <string_view>
#include <type_traits>
#include <utility>

#include "engine/container/construct.h"
#include "engine/container/type_key.h"

namespace engine {

// Tells a factory about the request.
struct InjectionContext {
    std::string_view Id;                // the id it is bound under
    const TypeKey* Consumer = nullptr;  // the class that asks for it while being built, if any
};

namespace detail {

struct Binding;
using Owned = std::unique_ptr<void, void (*)(void*)>;

template <class T, class Contract>
void* CastTo(void* object) {
    return static_cast<Contract*>(static_cast<T*>(object));
}

// Builds a class by its constructor.
struct Builder {
    const TypeKey& Class;
    void* (*New)(Container&);
    void (*Delete)(void*);
    void (*Inject)(Container&, void*);  // null when there is nothing to call
};

template <class T>
void* New(Container& container) {
    return Construct<T>(container);
}
template <class T>
void Delete(void* object) {
    delete static_cast<T*>(object);
}
template <class T>
consteval auto InjectFunction() -> void (*)(Container&, void*) {
    if constexpr (HasConstruct<T>) {
        return [](Container& container, void* object) { Inject(container, *static_cast<T*>(object)); };
    } else {
        return nullptr;
    }
}
template <class T>
inline constexpr Builder kBuilder{kTypeKey<T>, &New<T>, &Delete<T>, InjectFunction<T>()};

struct Instance {
    void* Object = nullptr;  // a pointer to the bound class
    Owned Keep{nullptr, nullptr};
    void (*Inject)(Container&, void* object) = nullptr;
};

using CreateFunction = std::function<Instance(Container&, const InjectionContext&)>;
using CreatedFunction = std::function<void(Container&, void* object)>;

Binding& Bind(Container& container, const Builder& builder);
Binding& Bind(Container& container, const TypeKey& type, CreateFunction create);
Binding& BindInstance(Container& container, const TypeKey& type, Instance instance);
void AddContract(Binding& binding, const TypeKey& contract, void* (*cast)(void*));
void RemoveContracts(Binding& binding);
void SetId(Binding& binding, std::string_view id);
void SetEager(Binding& binding);
void SetPerInjection(Binding& binding);
void SetOnCreated(Binding& binding, CreatedFunction callback);

template <class T, class Object>
Instance MadeByFactory(std::unique_ptr<Object> object) {
    T* asBound = object.get();
    return {asBound, Owned(object.release(), &Delete<Object>)};
}
template <class T>
Instance MadeByFactory(T* object) {
    return {object};
}

template <class T, class Factory>
Instance CreateByFactory(const Factory& factory, Container& container, const InjectionContext& context) {
    if constexpr (std::is_invocable_v<const Factory&, Container&, const InjectionContext&>) {
        return MadeByFactory<T>(factory(container, context));
    } else if constexpr (std::is_invocable_v<const Factory&, Container&>) {
        return MadeByFactory<T>(factory(container));
    } else {
        return MadeByFactory<T>(factory());
    }
}

}  // namespace detail

// The functions that can follow Container::Bind in the same line.
template <class T>
class BindingOf {
public:
    explicit BindingOf(detail::Binding& binding) : _binding(binding) {}

    // Binds it also as these base classes and interfaces.
    template <class... Contracts>
    BindingOf& As() {
        static_assert((std::is_base_of_v<Contracts, T> && ...), "A class can only be bound as its own base classes.");
        (detail::AddContract(_binding, kTypeKey<Contracts>, &detail::CastTo<T, Contracts>), ...);
        return *this;
    }
    // Binds it only as these, and not as its own class unless that is listed.
    template <class... Contracts>
    BindingOf& OnlyAs() {
        detail::RemoveContracts(_binding);
        return As<Contracts...>();
    }
    // Returned only for requests with this id: Named<T, "id">, Resolve<T>("id").
    BindingOf& Id(std::string_view id) { return detail::SetId(_binding, id), *this; }
    // Created when the container starts, in the order of binding.
    BindingOf& Eager() { return detail::SetEager(_binding), *this; }
    // Everyone who asks gets an instance of their own.
    BindingOf& PerInjection() { return detail::SetPerInjection(_binding), *this; }
    // Called with each new instance: [](T& object) or [](T& object, Container& container).
    template <class F>
    BindingOf& OnCreated(F callback) {
        detail::SetOnCreated(_binding, [callback = std::move(callback)](Container& container, void* object) {
            if constexpr (std::is_invocable_v<const F&, T&, Container&>) {
                callback(*static_cast<T*>(object), container);
            } else {
                callback(*static_cast<T*>(object));
            }
        });
        return *this;
    }

private:
    detail::Binding& _binding;
};

}  // namespace engine
