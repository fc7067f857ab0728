#pragma once

#include <cstddef>
#include <cstdint>
#include <string>
#include <string_view>

namespace engine {

// Writes compact JSON, value by value. The caller sees to it that every name gets its value and every Begin its End.
class JsonWriter {
public:
    // The buffer's room is used again; what stands in it is dropped.
    explicit JsonWriter(std::string buffer = {});

    void BeginObject() { Open('{'); }
    void EndObject() { Close('}'); }
    void BeginList() { Open('['); }
    void EndList() { Close(']'); }
    void Name(std::string_view name);
    // A name of letters and digits only.
    void PlainName(std::string_view name);

    void Null() { Plain("null"); }
    void Bool(bool value) { Plain(value ? "true" : "false"); }
    void Integer(int64_t value);
    // The shortest form that reads back the same, always with a point or an exponent: 3.0. What is no number becomes a
    // text.
    void Float(float value) { Floating(value); }
    void Double(double value) { Floating(value); }
    // At most four decimals, halves to the even neighbour, none where none are needed: 3.
    void Rounded(double value);
    // What isn't UTF-8 becomes U+FFFD: a reader must never refuse what was written here.
    void Text(std::string_view text);
    // Finished JSON, such as the digits of a number.
    void Plain(std::string_view json);

    // The finished text; the writer is empty afterwards.
    std::string Take();

private:
    template <class T>
    void Floating(T value);

    void Reserve(size_t bytes) {
        if (static_cast<size_t>(_end - _at) < bytes) Grow(bytes);
    }
    void Grow(size_t bytes);
    void Open(char bracket) {
        Reserve(1);
        *_at++ = bracket;
    }
    // Every value leaves a comma behind it, which the closing bracket takes away.
    void Close(char bracket) {
        Reserve(2);
        if (_at[-1] == ',') --_at;
        *_at++ = bracket;
        *_at++ = ',';
    }
    void Quoted(std::string_view text);

    std::string _buffer;
    char* _at;
    char* _end;
};

}  // namespace engine
