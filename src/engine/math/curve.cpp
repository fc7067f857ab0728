/*
 * Evaluates a curve of cubic pieces between keys and converts it from and to text. Parse reads all
 * the keys, then fills in the slopes that weren't written; ToText leaves out the slopes that Parse
 * would fill in by itself. Both use UsualSlope, so a change to it also changes the shape of curves
 * already written as text.
 */
#include "engine/math/curve.h"

#include <algorithm>
#include <charconv>
#include <cmath>

namespace engine {
namespace {

constexpr std::string_view kLinear = "linear";

// The keys need different times, which Parse ensures.
float SlopeBetween(const Curve::Key& a, const Curve::Key& b) { return (b.Value - a.Value) / (b.Time - a.Time); }

// The slope of a key for which none is written: 0 at peaks, otherwise between the slopes of the lines to its
// neighbours.
float UsualSlope(const std::vector<Curve::Key>& keys, size_t at) {
    if (keys.size() < 2) return 0;
    if (at == 0) return SlopeBetween(keys[0], keys[1]);
    if (at == keys.size() - 1) return SlopeBetween(keys[at - 1], keys[at]);
    float before = SlopeBetween(keys[at - 1], keys[at]);
    float after = SlopeBetween(keys[at], keys[at + 1]);
    // This mean is flat enough for the curve not to swing past the neighbours.
    return before * after <= 0 ? 0 : 2 * before * after / (before + after);
}

// Reads a number from the start of the text and removes it.
bool TakeNumber(std::string_view& text, float& number) {
    auto [end, error] = std::from_chars(text.data(), text.data() + text.size(), number);
    // from_chars also accepts "inf" and "nan", which have no place in a curve.
    if (error != std::errc() || !std::isfinite(number)) return false;
    text.remove_prefix(end - text.data());
    return true;
}

bool TakeSign(std::string_view& text, char sign) {
    if (!text.starts_with(sign)) return false;
    text.remove_prefix(1);
    return true;
}

void Append(std::string& text, float number) {
    char digits[32];
    text.append(digits, std::to_chars(digits, digits + sizeof digits, number).ptr);
}

}  // namespace

float Curve::At(float time) const {
    if (_keys.empty()) return 0;
    // Negated so that a NaN time ends here too, instead of reaching the search.
    if (!(time > _keys.front().Time)) return _keys.front().Value;
    if (time >= _keys.back().Time) return _keys.back().Value;
    // Time now lies strictly between the first and last key, so the key found has one before it
    // and is never the end.
    auto after = std::ranges::upper_bound(_keys, time, {}, &Key::Time);
    const Key& a = *(after - 1);
    const Key& b = *after;
    float span = b.Time - a.Time;
    float f = (time - a.Time) / span;
    float f2 = f * f, f3 = f2 * f;
    // The four weights make the piece meet both values and both slopes. Slopes are per unit of
    // time while f runs from 0 to 1, hence the factor `span`. Halfway from 0 to 1 with level
    // slopes, it gives 0.75 - 0.25 = 0.5.
    return a.Value * (2 * f3 - 3 * f2 + 1) + b.Value * (3 * f2 - 2 * f3) +
           span * (a.SlopeOut * (f3 - 2 * f2 + f) + b.SlopeIn * (f3 - f2));
}

std::optional<Curve> Curve::Parse(std::string_view text) {
    bool isLinear = text.starts_with(kLinear);
    if (isLinear) text.remove_prefix(kLinear.size());
    std::vector<Key> keys;
    std::vector<bool> hasSlope;
    while (true) {
        while (TakeSign(text, ' ')) {
        }
        // Text without keys is a valid, empty curve.
        if (text.empty()) break;
        Key key;
        if (!TakeNumber(text, key.Time) || !TakeSign(text, ':') || !TakeNumber(text, key.Value)) return std::nullopt;
        // Times must strictly rise: At searches by them, and SlopeBetween divides by their
        // difference.
        if (!keys.empty() && key.Time <= keys.back().Time) return std::nullopt;
        hasSlope.push_back(TakeSign(text, '/'));
        if (hasSlope.back()) {
            if (!TakeNumber(text, key.SlopeIn)) return std::nullopt;
            // A single slope holds for both sides, unless a second one follows.
            key.SlopeOut = key.SlopeIn;
            if (TakeSign(text, '/') && !TakeNumber(text, key.SlopeOut)) return std::nullopt;
        }
        if (!text.empty() && text.front() != ' ') return std::nullopt;
        keys.push_back(key);
    }
    // Waits until all keys are read, since a slope depends on the next key as well. Written slopes
    // stay, even in a linear curve.
    for (size_t i = 0; i < keys.size(); ++i) {
        if (hasSlope[i]) continue;
        keys[i].SlopeIn = isLinear && i > 0 ? SlopeBetween(keys[i - 1], keys[i]) : UsualSlope(keys, i);
        keys[i].SlopeOut = isLinear && i + 1 < keys.size() ? SlopeBetween(keys[i], keys[i + 1]) : UsualSlope(keys, i);
    }
    return Curve(std::move(keys));
}

std::string Curve::ToText() const {
    std::string text;
    for (size_t i = 0; i < _keys.size(); ++i) {
        const Key& key = _keys[i];
        if (i > 0) text += ' ';
        Append(text, key.Time);
        text += ':';
        Append(text, key.Value);
        float usual = UsualSlope(_keys, i);
        // An exact comparison works because the shortest form written by to_chars reads back as
        // the same float. "linear 0:0 1:1 2:3" is written as "0:0 1:1/1/2 2:3": only the middle
        // key differs from its usual slope, 4/3.
        if (key.SlopeIn == usual && key.SlopeOut == usual) continue;
        text += '/';
        Append(text, key.SlopeIn);
        if (key.SlopeOut == key.SlopeIn) continue;
        text += '/';
        Append(text, key.SlopeOut);
    }
    return text;
}

}  // namespace engine
