/*
 * Stores an entity's component values as key and JSON pairs, and converts them back on reading.
 * Each Add ends in the one that rejects duplicate keys, and the typed getters go through
 * FindOrLog, which reports a missing key, before a conversion helper runs. A value that can't be
 * converted throws, while a missing key or a non-list where a list is wanted is logged and gives a
 * default.
 */
#include "save/entities/entity_parameters.h"

#include <algorithm>
#include <cmath>
#include <limits>

#include "engine/log/log.h"
#include "engine/records/data_error.h"
#include "engine/strings/format.h"
#include "engine/strings/strings.h"
#include "save/entities/serialization_utils.h"

namespace game {

using namespace engine;

namespace {

[[noreturn]] void ThrowUnconvertible(std::string_view key, const Json& value, std::string_view wanted) {
    throw DataError({}, Format("The entity parameter {0} holds {1}, which is no {2}.", key, value, wanted));
}

int ParameterAsInt(std::string_view key, const Json& value) {
    if (value.IsNull()) return 0;
    if (value.IsBool()) return value.AsBool();
    if (value.IsText()) {
        if (auto number = ParseNumber<int>(value.AsText())) return *number;
    } else if (value.IsNumber()) {
        double number = std::nearbyint(value.AsDouble());
        using Limits = std::numeric_limits<int>;
        // The range is tested while the number is still a double, because casting a value outside
        // int is undefined. NaN fails both comparisons and so throws.
        if (number >= Limits::min() && number <= Limits::max()) return static_cast<int>(number);
    }
    ThrowUnconvertible(key, value, "32-bit integer");
}

bool ParameterAsBool(std::string_view key, const Json& value) {
    if (value.IsNull()) return false;
    if (value.IsBool()) return value.AsBool();
    if (value.IsNumber()) return value.AsDouble() != 0;
    if (value.IsText()) {
        // Only the two words count, in any case and with blanks around them. The text "1" throws,
        // although the number 1 is true.
        std::string word = Lowered(Trimmed(value.AsText()));
        if (word == "true" || word == "false") return word == "true";
    }
    ThrowUnconvertible(key, value, "bool");
}

std::string ParameterAsText(std::string_view key, const Json& value) {
    if (value.IsNull()) return {};
    if (value.IsText()) return value.AsText();
    if (value.IsBool()) return ToText(value.AsBool());
    // Has to come before the general number case: a double holds whole numbers exactly only up to
    // 2^53, so longer ones could lose digits.
    if (value.IsInteger()) return value.ToText();
    if (value.IsNumber()) return ToText(value.AsDouble());
    ThrowUnconvertible(key, value, "text");
}

std::string_view ParameterKind(const Json& value) {
    if (value.IsNull()) return "";
    if (value.IsBool()) return "bool";
    if (value.IsNumber()) return "number";
    // Reached by lists and objects alike, but the one caller has already handled lists.
    return value.IsText() ? "text" : "object";
}

// The unnamed second parameter only selects the overload. GetList passes an empty T for it.
bool Exactly(const Json& value, bool) { return value.AsBool(); }
int64_t Exactly(const Json& value, int64_t) { return value.AsInteger(); }
std::string Exactly(const Json& value, const std::string&) { return value.AsText(); }
double Exactly(const Json& value, double) {
    // Keeps the list strict: an element 3 is refused for double, while 3.5 is accepted.
    if (value.IsInteger()) throw DataError({}, Format("{0} is a whole number", value));
    return value.AsDouble();
}

}  // namespace

EntityParameters::EntityParameters(const std::vector<EntityParameter>& pairs) {
    _pairs.reserve(pairs.size());
    // Going through Add means that a loaded list with a repeated key throws here too.
    for (const EntityParameter& pair : pairs) Add(pair.Key, pair.Value);
}

void EntityParameters::Add(std::string_view key, Json value) {
    if (Contains(key)) throw DataError({}, Format("An entity has the parameter {0} twice.", key));
    _pairs.push_back({std::string(key), std::move(value)});
}

void EntityParameters::Add(std::string_view key, DateTime date) {
    Add(key, Json(std::string_view(TextForm<DateTime>::Write(date))));
}

void EntityParameters::Add(std::string_view key, const RewardEntries& rewards) {
    Add(key, Json(RewardEntriesEncode(rewards)));
}

const Json* EntityParameters::Find(std::string_view key) const {
    for (const EntityParameter& pair : _pairs) {
        // The pointer leads into the vector, so a later Add can invalidate it.
        if (pair.Key == key) return &pair.Value;
    }
    return nullptr;
}

template <class Default>
const Json* EntityParameters::FindOrLog(std::string_view key, const Default& defaultValue) const {
    const Json* value = Find(key);
    if (!value) LogError(Format("Not found data with key {0}. Using default value {1}", key, defaultValue));
    return value;
}

// "null" is only the wording for the log. The caller gets a null pointer for a missing key.
const Json* EntityParameters::Get(std::string_view key) const { return FindOrLog(key, "null"); }

int EntityParameters::GetInt(std::string_view key, int defaultValue) const {
    const Json* value = FindOrLog(key, defaultValue);
    return value ? ParameterAsInt(key, *value) : defaultValue;
}

float EntityParameters::GetSeconds(std::string_view key) const {
    constexpr double kMost = std::numeric_limits<int>::max();
    const Json* value = FindOrLog(key, 0);
    if (!value) return 0;
    // A number too large for int is limited here, where GetInt throws: 3,000,000,000 is cut to
    // 2,147,483,647 before it becomes a float. Other kinds follow the rules of GetInt, so the text
    // "90" gives 90.
    return value->IsNumber() ? std::nearbyint(std::clamp(value->AsDouble(), -kMost, kMost))
                             : ParameterAsInt(key, *value);
}

bool EntityParameters::GetBool(std::string_view key, bool defaultValue) const {
    const Json* value = FindOrLog(key, defaultValue);
    return value ? ParameterAsBool(key, *value) : defaultValue;
}

std::string EntityParameters::GetString(std::string_view key, std::string_view defaultValue) const {
    const Json* value = FindOrLog(key, defaultValue);
    return value ? ParameterAsText(key, *value) : std::string(defaultValue);
}

DateTime EntityParameters::GetDateTime(std::string_view key, DateTime defaultValue) const {
    const Json* value = FindOrLog(key, defaultValue);
    if (!value) return defaultValue;
    DateTime date;
    // A stored null throws here, unlike in the other getters, where it gives zero, false or an
    // empty text.
    if (!value->IsText() || !TextForm<DateTime>::Read(date, value->AsText())) ThrowUnconvertible(key, *value, "date");
    return date;
}

const Json::List& EntityParameters::ListOrEmpty(std::string_view key) const {
    // Static, because the function returns a reference that has to outlive the call.
    static const Json::List empty;
    const Json* value = FindOrLog(key, "EmptyList");
    if (!value) return empty;
    if (value->IsList()) return value->AsList();
    LogError(Format("Found data with key {0}. But it's not IEnumerable. Found: {1}", key, ParameterKind(*value)));
    return empty;
}

std::vector<int> EntityParameters::GetListOfInt(std::string_view key) const {
    std::vector<int> numbers;
    for (const Json& element : ListOrEmpty(key)) numbers.push_back(ParameterAsInt(key, element));
    return numbers;
}

std::vector<std::string> EntityParameters::GetListOfStrings(std::string_view key) const {
    std::vector<std::string> texts;
    for (const Json& element : ListOrEmpty(key)) texts.push_back(ParameterAsText(key, element));
    return texts;
}

template <class T>
std::vector<T> EntityParameters::GetList(std::string_view key) const {
    std::vector<T> list;
    for (const Json& element : ListOrEmpty(key)) list.push_back(Exactly(element, T()));
    return list;
}
// The template's body is in this source, so other sources can link only the types instantiated
// here. A new element type needs a line here and an Exactly overload.
template std::vector<bool> EntityParameters::GetList(std::string_view) const;
template std::vector<int64_t> EntityParameters::GetList(std::string_view) const;
template std::vector<double> EntityParameters::GetList(std::string_view) const;
template std::vector<std::string> EntityParameters::GetList(std::string_view) const;

RewardEntries EntityParameters::GetRewards(std::string_view key) const { return RewardEntriesDecode(GetString(key)); }

}  // namespace game
