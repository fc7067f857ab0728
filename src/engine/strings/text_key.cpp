/*
 * Gathers the keys that KeyInCode objects register about themselves.
 */
#include "engine/strings/text_key.h"

namespace engine {
namespace {

std::vector<std::string_view>& Keys() {
    // Made on first use, so registering works in whatever order static objects are initialised.
    static std::vector<std::string_view> keys;
    return keys;
}

}  // namespace

const std::vector<std::string_view>& TextKeysInCode() { return Keys(); }

detail::KeyInCode::KeyInCode(std::string_view key) { Keys().push_back(key); }

}  // namespace engine
