#pragma once

#include <optional>
#include <string>
#include <string_view>
#include <vector>

#include "engine/records/text_form.h"

namespace engine {

// A value over time, drawn smoothly through its keys. Outside of them it holds the first and the last value.
//
// Written as keys "time:value", with their slopes where those are not the usual ones:
//
//     0:0 0.6:1.15 1:1       smooth; a key that stands highest or lowest is level
//     0:0/2 1:1/0            leaves the first key with slope 2 and arrives level at the last one
//     0:0 1:1/0/3            arrives with slope 0, leaves with slope 3
//     linear 0:0 1:1         straight lines
class Curve {
public:
    struct Key {
        float Time = 0;
        float Value = 0;
        float SlopeIn = 0;
        float SlopeOut = 0;
    };

    Curve() = default;
    // Keys in order of time.
    explicit Curve(std::vector<Key> keys) : _keys(std::move(keys)) {}

    // Empty when the text isn't a curve.
    static std::optional<Curve> Parse(std::string_view text);
    std::string ToText() const;

    // 0 for a curve without keys.
    float At(float time) const;
    bool Empty() const { return _keys.empty(); }
    // The time of the last key.
    float Length() const { return _keys.empty() ? 0 : _keys.back().Time; }
    const std::vector<Key>& Keys() const { return _keys; }

private:
    std::vector<Key> _keys;
};

template <>
struct TextForm<Curve> {
    static std::string Write(const Curve& curve) { return curve.ToText(); }
    static bool Read(Curve& curve, std::string_view text) {
        auto read = Curve::Parse(text);
        if (read) curve = std::move(*read);
        return read.has_value();
    }
};

}  // namespace engine
