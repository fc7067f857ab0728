#pragma once

#include <array>
#include <span>
#include <string>
#include <string_view>
#include <vector>

#include "engine/strings/format.h"

namespace game {

// The texts of one language.
class ILocale {
public:
    using Arguments = std::span<const engine::FormatArgument>;

    virtual ~ILocale() = default;
    virtual std::vector<std::string> Keys() const = 0;

    // The text for a key, with the arguments filled in. For a key without a text it returns the key. Throws a
    // FormatError when the text needs more arguments.
    template <class... Values>
    std::string GetString(std::string_view key, const Values&... values) const {
        return GetStringOr(key, key, std::array<engine::FormatArgument, sizeof...(Values)>{values...});
    }
    std::string GetStringWith(std::string_view key, Arguments arguments) const {
        return GetStringOr(key, key, arguments);
    }
    // Returns the default text for an empty key, and for every key before the texts are loaded.
    virtual std::string GetStringOr(std::string_view key, std::string_view defaultText,
                                    Arguments arguments = {}) const = 0;
};

}  // namespace game
