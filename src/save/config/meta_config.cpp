/*
 * Turns the text of one setting into a number, a flag or a list. GetFloat and both list getters
 * share one loose number reader, whose result is then checked against the wanted type, while
 * GetInt hands the text straight to ParseNumber. Single values answer bad text with the fallback;
 * lists throw on the first bad piece.
 */
#include "save/config/meta_config.h"

#include <cmath>
#include <limits>

#include "engine/records/data_error.h"
#include "engine/strings/format.h"
#include "engine/strings/strings.h"

namespace game {

using namespace engine;

namespace {

// A number as a spreadsheet may write it: also "1,000.5", "2e3", "¤5", and "(5)" or "5-" for minus five.
std::optional<double> ParseAnyStyle(std::string_view written) {
    std::string plain = Replaced(written, "¤", "");
    std::string_view text = Trimmed(plain);
    char sign = 0;
    if (text.starts_with('(') && text.ends_with(')')) {
        sign = '-';
        text = text.substr(1, text.size() - 2);
    } else if (text.starts_with('-') || text.starts_with('+')) {
        sign = text.front();
        text.remove_prefix(1);
    } else if (text.ends_with('-') || text.ends_with('+')) {
        sign = text.back();
        text.remove_suffix(1);
    }
    text = Trimmed(text);
    // The first character must be a digit or a point. This refuses empty text, a second sign as in
    // "--5", and words such as "inf".
    if (text.find_first_of(".0123456789") != 0) return std::nullopt;
    // Commas are dropped only before the point or exponent: "1,000.5" becomes "1000.5", while a
    // comma in the fraction stays for ParseNumber to judge.
    size_t whole = std::min(text.find_first_of(".eE"), text.size());
    auto number = ParseNumber<double>(Replaced(text.substr(0, whole), ",", "").append(text.substr(whole)));
    if (number && sign == '-') *number = -*number;
    return number;
}

template <class Number>
std::optional<Number> ParseAnyStyleAs(std::string_view text) {
    using Limits = std::numeric_limits<Number>;
    std::optional<double> number = ParseAnyStyle(text);
    // The range is tested before the cast, because casting a double that doesn't fit into an int
    // is undefined behaviour.
    if (!number || *number < Limits::lowest() || *number > Limits::max()) return std::nullopt;
    // For an int, "2e3" passes as 2000, but "2.5" is refused and not cut to 2.
    if (Limits::is_integer && *number != std::trunc(*number)) return std::nullopt;
    return static_cast<Number>(*number);
}

template <class Number>
std::vector<Number> NumbersOf(const MetaConfig& config, std::vector<Number> fallback) {
    std::vector<Number> numbers;
    for (const std::string& piece : Split(config.Value, ';')) {
        std::optional<Number> number = ParseAnyStyleAs<Number>(piece);
        if (!number) throw DataError(config.Id, Format("\"{0}\" in \"{1}\" is no fitting number", piece, config.Value));
        numbers.push_back(*number);
    }
    return numbers.empty() ? fallback : numbers;
}

}  // namespace

int MetaConfig::GetInt(int fallback) const { return ParseNumber<int>(Value).value_or(fallback); }

float MetaConfig::GetFloat(float fallback) const { return ParseAnyStyleAs<float>(Value).value_or(fallback); }

bool MetaConfig::GetBool(bool fallback) const {
    std::string word = Lowered(Trimmed(Value));
    // Text other than the two words, such as "1", gives the fallback.
    return word == "true" || (word != "false" && fallback);
}

std::vector<int> MetaConfig::GetIntArray(std::vector<int> fallback) const {
    return NumbersOf(*this, std::move(fallback));
}

std::vector<float> MetaConfig::GetFloatArray(std::vector<float> fallback) const {
    return NumbersOf(*this, std::move(fallback));
}

}  // namespace game
