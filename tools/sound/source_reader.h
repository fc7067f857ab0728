#pragma once

#include <stdexcept>
#include <string>
#include <string_view>
#include <vector>

namespace game {

// Names file and line like a compiler.
class SourceError : public std::runtime_error {
public:
    SourceError(const std::string& file, int line, const std::string& message)
        : std::runtime_error(file + ":" + std::to_string(line) + ": " + message) {}
};

struct Word {
    std::string Text;
    int Line = 0;
};

// A statement: a line and the indented lines after it.
using Statement = std::vector<Word>;

// Splits a source into statements; '#' at the start of a word begins a comment.
std::vector<Statement> ReadStatements(std::string_view text);

// The words of a file. Errors tell their position.
struct SourceFile {
    std::string Name;

    [[noreturn]] void Fail(const Word& word, const std::string& message) const {
        throw SourceError(Name, word.Line, message);
    }
    float Number(const Word& word, std::string_view text) const;
};

}  // namespace game
