#pragma once

#include <cstddef>
#include <cstdint>
#include <string>
#include <string_view>

#include "engine/records/data_error.h"

namespace engine {

enum class JsonKind : uint8_t { Null, Bool, Number, Text, List, Object };

// Takes JSON apart, value by value, without building anything. Whatever doesn't fit throws a DataError that names
// line, column, path and reason, such as "line 1, column 2041, Entities[3].Index: expected a whole number".
//
//     reader.EnterObject();
//     for (std::string_view name; reader.NextMember(name);) {
//         if (name == "Level") level = reader.ReadInteger(); else reader.Skip();
//     }
class JsonReader {
public:
    // Lists and objects that are nested deeper are refused.
    static constexpr size_t kGreatestDepth = 128;

    // The text must outlive the reader.
    explicit JsonReader(std::string_view text)
        : _start(text.data()), _at(text.data()), _end(text.data() + text.size()) {}
    JsonReader(const JsonReader&) = delete;
    JsonReader& operator=(const JsonReader&) = delete;

    // The kind of the value that comes next.
    JsonKind Next();

    void ReadNull();
    bool ReadBool();
    int64_t ReadInteger();
    float ReadFloat();
    double ReadDouble();
    // The number as it is written in the text.
    std::string_view ReadNumber();
    // The view holds until the next call.
    std::string_view ReadText();

    void EnterList();
    // Returns false at the end of the list and leaves it.
    bool NextElement();
    void EnterObject();
    // Returns false at the end of the object and leaves it. The name is valid until the next call.
    bool NextMember(std::string_view& name);

    void Skip();
    // Throws when anything follows the value that was read.
    void ExpectEnd();

    [[noreturn]] void Fail(const std::string& reason) const;

private:
    struct Level {
        std::string_view Member;  // as it stands in the text; empty in a list
        uint32_t Count;           // of the members or elements begun
        bool IsList;
    };

    void SkipBlanks() {
        while (_at < _end && (*_at == ' ' || *_at == '\n' || *_at == '\r' || *_at == '\t')) ++_at;
    }
    bool Take(char c) {
        if (_at == _end || *_at != c) return false;
        ++_at;
        return true;
    }
    void TakeWord(std::string_view word);
    void Enter(char bracket, bool isList);
    // Whether another member or element follows.
    bool Continue(char bracket);
    std::string_view Quoted();
    std::string_view Unescape(const char* from);
    char32_t ReadEscapedCharacter();
    template <class T>
    T ReadFloating();

    const char* _start;
    const char* _at;
    const char* _end;
    size_t _depth = 0;
    Level _levels[kGreatestDepth];
    std::string _unescaped;
};

}  // namespace engine
