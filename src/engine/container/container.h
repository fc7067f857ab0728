#pragma once

#include <memory>
#include <stdexcept>
#include <string_view>
#include <utility>

#include "engine/container/binding.h"
#include "engine/container/construct.h"
#include "engine/container/injected.h"

namespace engine {

// Thrown when a binding is missing, ambiguous or part of a cycle. Names the binding, who asked for it, and the chain of
// requests.
class ContainerError : public std::runtime_error {
public:
    using std::runtime_error::runtime_error;
};

namespace detail {
class Bindings;

void* TryResolveClass(Container& container, std::string_view className, const TypeKey& type, std::string_view id);

// Exists while the class is being built: services that are resolved meanwhile are requested by this class.
class Request {
public:
    explicit Request(const TypeKey& consumer);
    ~Request();
    Request(const Request&) = delete;

    const TypeKey& Consumer;
    const Request* const Outer;
};
}  // namespace detail

// Builds the services of a context, hands them to each other and owns them until it ends, the newest going first.
//
//     container.Bind<MergeService>().As<IMergeService, ISimulationSystem>();
//     container.Start();
//
// A child sees the bindings of its parent and can hide them with its own; a parent never sees those of a child.
class Container {
public:
    explicit Container(Container* parent = nullptr);
    ~Container();
    Container(const Container&) = delete;
    Container& operator=(const Container&) = delete;

    // Built by its constructor on the first request.
    template <class T>
    BindingOf<T> Bind() {
        return BindingOf<T>(detail::Bind(*this, detail::kBuilder<T>));
    }
    // Created by a factory, [](Container&, const InjectionContext&), which may leave out the last parameter or both.
    // The container owns the object if the factory returns a std::unique_ptr, but not if it returns a plain pointer.
    template <class T, class Factory>
    BindingOf<T> Bind(Factory factory) {
        return BindingOf<T>(detail::Bind(
            *this, kTypeKey<T>, [factory = std::move(factory)](Container& container, const InjectionContext& context) {
                return detail::CreateByFactory<T>(factory, container, context);
            }));
    }
    // An object that outlives the container.
    template <class T>
    BindingOf<T> BindInstance(T& object) {
        return BindingOf<T>(detail::BindInstance(*this, kTypeKey<T>, {&object}));
    }
    // An object that the container owns from now on.
    template <class T>
    BindingOf<T> BindInstance(std::unique_ptr<T> object) {
        return BindingOf<T>(detail::BindInstance(*this, kTypeKey<T>, detail::MadeByFactory<T>(std::move(object))));
    }

    template <class T>
    T& Resolve(std::string_view id = {}) {
        return *static_cast<T*>(detail::Resolve(*this, kTypeKey<T>, id));
    }
    // Returns null when nothing is bound as T. An error while creating the object still throws.
    template <class T>
    T* TryResolve(std::string_view id = {}) {
        return static_cast<T*>(detail::TryResolve(*this, kTypeKey<T>, id));
    }
    template <class T>
    All<T> ResolveAll() {
        return All<T>(detail::ResolveAll(*this, kTypeKey<T>));
    }
    // Finds it by the name of the bound class, "ShopWindow" or "game::ShopWindow". Null when no class of that name is
    // bound as T.
    template <class T>
    T* TryResolveClass(std::string_view className, std::string_view id = {}) {
        return static_cast<T*>(detail::TryResolveClass(*this, className, kTypeKey<T>, id));
    }

    // Builds an object that isn't bound. The given arguments come first in its constructor, injected ones after them.
    template <class T, class... Given>
    std::unique_ptr<T> Build(Given&&... given) {
        detail::Request request(kTypeKey<T>);
        std::unique_ptr<T> object(detail::Construct<T>(*this, std::forward<Given>(given)...));
        detail::Inject(*this, *object);
        return object;
    }
    // Calls the object's Construct methods with the services that they ask for. Those of its RECORD_FROM bases come
    // first.
    template <class T>
    void Inject(T& object) {
        detail::Request request(kTypeKey<T>);
        detail::Inject(*this, object);
    }

    // Creates the eager instances in the order of binding, then calls everything bound as IInitializable.
    void Start();
    // The two parts of Start, for callers that must do something in between.
    void CreateEagerInstances();
    void Initialize();

private:
    friend class detail::Bindings;
    const std::unique_ptr<detail::Bindings> _bindings;
};

}  // namespace engine
