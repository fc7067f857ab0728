#pragma once

#include <string>
#include <string_view>
#include <vector>

#include "engine/math/vector.h"
#include "engine/time/time_span.h"

// Reads a line of a scenario, word by word. Invalid words throw std::runtime_error.
class Step {
public:
    explicit Step(std::string_view line);

    bool IsOver() const { return _next == _words.size(); }
    bool IsQuotedNext() const { return !IsOver() && _words[_next].IsQuoted; }
    // Reads the next word if it is this one.
    bool Take(std::string_view word);
    void Expect(std::string_view word);
    void ExpectEnd() const;

    std::string Word();
    std::vector<std::string> Rest();
    float Number();
    int Integer();
    engine::Vector2Int Cell();
    // "+2h", "-90s", "3d", "5m"
    engine::TimeSpan Duration();

private:
    struct Piece {
        std::string Text;
        bool IsQuoted;
    };

    std::vector<Piece> _words;
    size_t _next = 0;
};
