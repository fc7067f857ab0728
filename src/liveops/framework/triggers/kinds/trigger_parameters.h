#pragma once

#include <climits>
#include <string>

// The forms that a trigger's parameter can have. If the text has another form, the defaults stay.
namespace game {

// "berry_3,5"
struct IdAndNumber {
    std::string Id;
    int Number = 0;

    static IdAndNumber Parse(std::string_view parameter);
};

// "2,5", both included; "2" alone is only that number, unless the range is open.
struct TriggerRange {
    enum class End { Closed, Open };

    int Min = 0;
    int Max = INT_MAX;

    static TriggerRange Parse(std::string_view parameter, End end = End::Closed);
    bool Contains(ptrdiff_t value) const { return value >= Min && value <= Max; }
};

// "3,2,5": from two to five of level 3. By default no count fits.
struct LevelAndRange {
    int Level = 0;
    TriggerRange Range{0, -1};

    static LevelAndRange Parse(std::string_view parameter);
};

int ParseTriggerNumber(std::string_view parameter);

}  // namespace game
