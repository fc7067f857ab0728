/*
 * Sorts each try into meant, nothing or else, so that Tries is the sum of these three, and keeps a
 * line of text for each try that went wrong. A tally can go through JSON to another process and be
 * added to others there.
 */
#include "runner/touches/tally.h"

#include <algorithm>
#include <cstdio>

using namespace engine;

void Tally::Count(const std::vector<Difference>& differences, const std::string& name, const std::string& way) {
    ++Tries;
    if (differences.empty()) {
        ++Meant;
        return;
    }
    // One difference decides for the whole try: a dear one first, then one that isn't just
    // missing. With one missing and one dear, Else and Dear both rise by one and Nothing stays.
    auto worst = std::ranges::find(differences, true, &Difference::IsDear);
    if (worst == differences.end()) worst = std::ranges::find(differences, false, &Difference::IsMissing);
    const bool isElse = worst != differences.end();
    if (!isElse) worst = differences.begin();
    ++(isElse ? Else : Nothing);
    Dear += worst->IsDear;
    Faults += (worst->IsDear ? "dear" : isElse ? "else" : "nothing") + ("\t" + name) + "\t" + worst->What + way + "\n";
}

void Tally::Add(const Tally& other) {
    Tries += other.Tries, Meant += other.Meant, Nothing += other.Nothing, Else += other.Else, Dear += other.Dear;
    Faults += other.Faults;
}

// Of reads these by index, so both must keep the same order.
Json Tally::ToJson() const { return Json::List{Tries, Meant, Nothing, Else, Dear, Faults}; }

Tally Tally::Of(const Json& json) {
    auto number = [&json](size_t i) { return static_cast<int>(json.AsList()[i].AsInteger()); };
    return {number(0), number(1), number(2), number(3), number(4), json.AsList()[5].AsText()};
}

void Tally::PrintHead() {
    std::printf("%-34s %6s %8s %8s %6s %6s\n", "intention", "tries", "meant", "nothing", "else", "dear");
}

void Tally::Print(std::string_view name) const {
    std::printf("%-34s %6d %8d %8d %6d %6d\n", std::string(name).c_str(), Tries, Meant, Nothing, Else, Dear);
    std::fflush(stdout);
}
