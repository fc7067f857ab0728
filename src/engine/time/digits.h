#pragma once

#include <cstdint>
#include <string_view>

namespace engine {

// Reads dates and durations, piece by piece. When one piece doesn't fit, all later ones fail, too.
class DigitsReader {
public:
    explicit DigitsReader(std::string_view text) : _text(text) {}

    bool Failed() const { return _failed; }
    // Whether the whole text was read without an error.
    bool Done() const { return !_failed && _text.empty(); }
    char Next() const { return _text.empty() ? '\0' : _text.front(); }

    bool Take(char c) {
        if (Next() != c || _failed) return false;
        _text.remove_prefix(1);
        return true;
    }
    void Expect(char c) { _failed |= !Take(c); }

    // Reads a number with `least` to `most` digits.
    int64_t Number(int least, int most) {
        int64_t number = 0;
        int count = 0;
        for (; count < most && Next() >= '0' && Next() <= '9'; ++count) {
            number = number * 10 + (Next() - '0');
            _text.remove_prefix(1);
        }
        _failed |= count < least;
        return number;
    }
    int64_t NumberBelow(int64_t end, int digits = 2) {
        int64_t number = Number(digits, digits);
        _failed |= number >= end;
        return number;
    }
    // Reads the fraction of a second after a point, if there is one, with one to seven digits. In ticks.
    int64_t Fraction() {
        if (!Take('.')) return 0;
        size_t before = _text.size();
        int64_t ticks = Number(1, 7);
        for (size_t digits = before - _text.size(); digits < 7; ++digits) ticks *= 10;
        return ticks;
    }

private:
    std::string_view _text;
    bool _failed = false;
};

}  // namespace engine
