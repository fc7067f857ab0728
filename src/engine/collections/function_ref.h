#pragma once

#include <memory>
#include <type_traits>
#include <utility>

namespace engine {

// Refers to a callable for the length of a call, without a copy or an allocation.
template <class Signature>
class FunctionRef;

template <class R, class... Args>
class FunctionRef<R(Args...)> {
public:
    template <class F>
    requires(!std::is_same_v<std::remove_cvref_t<F>, FunctionRef> && std::is_invocable_r_v<R, F&, Args...>)
    FunctionRef(F&& callable)
        : _callable(const_cast<void*>(static_cast<const void*>(std::addressof(callable)))),
          _call([](void* c, Args... args) -> R {
              return (*static_cast<std::remove_reference_t<F>*>(c))(std::forward<Args>(args)...);
          }) {}

    R operator()(Args... args) const { return _call(_callable, std::forward<Args>(args)...); }

private:
    void* _callable;
    R (*_call)(void*, Args...);
};

}  // namespace engine
