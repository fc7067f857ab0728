#include "runner/step.h"

#include <stdexcept>

#include "engine/strings/format.h"
#include "engine/strings/strings.h"

using namespace engine;

namespace {

template <class Number>
Number NumberIn(std::string_view word) {
    if (auto number = ParseNumber<Number>(word)) return *number;
    throw std::runtime_error(Format("\"{0}\" is no number here", word));
}

}  // namespace

Step::Step(std::string_view line) {
    for (line = Trimmed(line); !line.empty() && line[0] != '#'; line = Trimmed(line)) {
        bool isQuoted = line[0] == '"' || line[0] == '\'';
        size_t end = isQuoted ? line.find(line[0], 1) : std::min(line.find_first_of(" \t"), line.size());
        if (end == std::string_view::npos) throw std::runtime_error("a quote isn't closed");
        _words.push_back({std::string(line.substr(isQuoted, end - isQuoted)), isQuoted});
        line.remove_prefix(end + isQuoted);
    }
}

bool Step::Take(std::string_view word) {
    if (IsOver() || IsQuotedNext() || _words[_next].Text != word) return false;
    ++_next;
    return true;
}

void Step::Expect(std::string_view word) {
    if (!Take(word)) throw std::runtime_error(Format("\"{0}\" is missing", word));
}

void Step::ExpectEnd() const {
    if (!IsOver()) throw std::runtime_error(Format("\"{0}\" is one word too many", _words[_next].Text));
}

std::string Step::Word() {
    if (IsOver()) throw std::runtime_error("the line ends too early");
    return _words[_next++].Text;
}

std::vector<std::string> Step::Rest() {
    std::vector<std::string> words;
    while (!IsOver()) words.push_back(Word());
    return words;
}

float Step::Number() { return NumberIn<float>(Word()); }

int Step::Integer() { return NumberIn<int>(Word()); }

Vector2Int Step::Cell() {
    int x = Integer();
    return {x, Integer()};
}

TimeSpan Step::Duration() {
    constexpr std::pair<char, double> kUnits[] = {{'s', 1}, {'m', 60}, {'h', 3600}, {'d', 86400}};
    std::string word = Word();
    for (auto [unit, seconds] : kUnits) {
        if (word.ends_with(unit))
            return TimeSpan::FromSeconds(NumberIn<double>(word.substr(0, word.size() - 1)) * seconds);
    }
    throw std::runtime_error(Format("\"{0}\" ends in none of s, m, h and d", word));
}
