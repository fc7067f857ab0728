#pragma once

#include <algorithm>
#include <cstddef>
#include <string>
#include <string_view>
#include <vector>

// Code writes the key of a text as "removing_hint"_text. So the content check knows all texts that code asks for, and
// refuses a missing one.
namespace engine {

// All keys that stand in the program's code, used yet or not.
const std::vector<std::string_view>& TextKeysInCode();

namespace detail {

template <size_t kSize>
struct KeyLiteral {
    char Letters[kSize];
    consteval KeyLiteral(const char (&letters)[kSize]) { std::copy_n(letters, kSize, Letters); }
};

struct KeyInCode {
    explicit KeyInCode(std::string_view key);
};

template <KeyLiteral kKey>
inline const KeyInCode kKeyInCode{kKey.Letters};

}  // namespace detail
}  // namespace engine

// In the global namespace, so that headers can use it too.
template <engine::detail::KeyLiteral kKey>
const std::string& operator""_text() {
    static_cast<void>(&engine::detail::kKeyInCode<kKey>);  // so it is registered before the program begins
    static const std::string key = kKey.Letters;
    return key;
}
