#pragma once

#include <string>
#include <string_view>
#include <vector>

#include "runner/touches/outcome.h"

// A row of the table that tools/touches adds up over several games.
struct Tally {
    int Tries = 0;
    int Meant = 0;
    int Nothing = 0;     // happened, or less than he meant
    int Else = 0;        // something that he didn't mean
    int Dear = 0;        // of those
    std::string Faults;  // a line each

    void Count(const std::vector<Difference>& differences, const std::string& name, const std::string& way);
    void Add(const Tally& other);

    engine::Json ToJson() const;
    static Tally Of(const engine::Json& json);

    static void PrintHead();
    void Print(std::string_view name) const;
};
