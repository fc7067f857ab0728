#pragma once

#include <cstddef>
#include <cstdint>
#include <string>
#include <string_view>

namespace engine {

// Writes compact JSON, value by value. The caller must write a value after every name, and an End for every Begin.
class JsonWriter {
public:
    // The memory of the buffer is used again; its content is dropped.
    explicit JsonWriter(std::string buffer = {});

    void BeginObject() { Open('{'); }
    void EndObject() { Close('}'); }
    void BeginList() { Open('['); }
    void EndList() { Close(']'); }
    void Name(std::string_view name);
    // For a name that needs no escaping.
    void PlainName(std::string_view name);

    void Null() { Plain("null"); }
    void Bool(bool value) { Plain(value ? "true" : "false"); }
    void Integer(int64_t value);
    // The shortest form that gives the same value when read, always with a point or an exponent: 3.0. NaN and infinity
    // are written as texts.
    void Float(float value) { Floating(value); }
    void Double(double value) { Floating(value); }
    // At most four decimals, rounded half to even. Without any if none are needed: 3.
    void Rounded(double value);
    // Invalid UTF-8 becomes U+FFFD, so that every reader accepts the text.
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
    // Each value is written with a comma after it. The closing bracket replaces the last one.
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
