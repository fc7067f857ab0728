/*
 * Splits source text into words that remember their line, and reads numbers from them with errors
 * that point there.
 */
#include "source_reader.h"

#include <charconv>
#include <cmath>

namespace game {

std::vector<Statement> ReadStatements(std::string_view text) {
    std::vector<Statement> statements;
    for (int line = 1; !text.empty(); ++line) {
        std::string_view row = text.substr(0, text.find('\n'));
        text.remove_prefix(std::min(text.size(), row.size() + 1));
        // An indented first row has nothing to continue and begins a statement itself.
        bool continues = !row.empty() && (row[0] == ' ' || row[0] == '\t') && !statements.empty();
        constexpr std::string_view kBlank = " \t\r";
        Statement words;
        for (size_t at = row.find_first_not_of(kBlank); at != row.npos && row[at] != '#';) {
            size_t end = std::min(row.find_first_of(kBlank, at), row.size());
            words.push_back({std::string(row.substr(at, end - at)), line});
            at = row.find_first_not_of(kBlank, end);
        }
        // Blank and comment rows vanish here, so an indented row after them still continues the
        // statement above.
        if (words.empty()) continue;
        if (continues)
            statements.back().insert(statements.back().end(), words.begin(), words.end());
        else
            statements.push_back(std::move(words));
    }
    return statements;
}

float SourceFile::Number(const Word& word, std::string_view text) const {
    float value = 0;
    // from_chars accepts no leading plus.
    if (text.starts_with('+')) text.remove_prefix(1);
    auto [end, error] = std::from_chars(text.data(), text.data() + text.size(), value);
    // Rejects an empty text, leftovers as in "3x", and "inf" or "nan", which from_chars would
    // accept.
    if (error != std::errc() || end != text.data() + text.size() || !std::isfinite(value))
        Fail(word, "'" + std::string(text) + "' in '" + word.Text + "' is no number");
    return value;
}

}  // namespace game
