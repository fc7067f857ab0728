#pragma once

#include <cstddef>
#include <string_view>

namespace engine {

// How a type with a text form of its own is written. Specialise it beside the type:
//     template <>
//     struct TextForm<Color> {
//         static std::string Write(const Color&);  // or anything else that converts to std::string_view
//         static bool Read(Color&, std::string_view);
//     };
template <class T>
struct TextForm;

// A text with a maximum length, so that writing it allocates nothing.
template <size_t kSize>
class FixedText {
public:
    void Add(char c) { _text[_length++] = c; }
    // Decimal digits, padded with zeros to a width of at most 20.
    void AddDigits(unsigned long long number, int width = 1) {
        char digits[20];
        int count = 0;
        for (; number > 0 || count < width; number /= 10) digits[count++] = static_cast<char>('0' + number % 10);
        while (count > 0) Add(digits[--count]);
    }
    void RemoveLast() { --_length; }
    char Last() const { return _text[_length - 1]; }
    operator std::string_view() const { return {_text, _length}; }

private:
    char _text[kSize];
    size_t _length = 0;
};

}  // namespace engine
