#pragma once

#include <string>

namespace engine {

// Names a class without needing its definition: every class has one key, told apart by its address.
struct TypeKey {
    const char* Signature;

    // "game::MergeService"
    std::string Name() const;
};

namespace detail {
template <class T>
constexpr const char* SignatureOf() {
    return __PRETTY_FUNCTION__;
}
}  // namespace detail

template <class T>
inline constexpr TypeKey kTypeKey{detail::SignatureOf<T>()};

}  // namespace engine
