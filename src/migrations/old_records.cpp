/*
 * Holds the helpers with which the steps search and edit raw JSON records. Lookups go through
 * MemberOrNull, so a missing member and a null one look the same to them. The functions for areas
 * and entities build on these lookups and work directly on the level's lists, so their changes are
 * in the save at once.
 */
#include "migrations/old_records.h"

#include <algorithm>
#include <cmath>
#include <limits>

#include "engine/json/record_json.h"
#include "engine/strings/format.h"

using namespace engine;

namespace game::migration {

const Json& MemberOrNull(const Json& record, std::string_view member) {
    // Static, so that the returned reference stays valid after the call.
    static const Json null;
    const Json* value = record.AsObject().Find(member);
    return value ? *value : null;
}

// Halves go to the even neighbour in the default rounding mode: 2.5 gives 2 and 3.5 gives 4.
int ToInt(const Json& value) {
    double number = std::nearbyint(value.AsDouble());
    // Compares the absolute value with 2147483647, so -2147483648 is refused as well.
    if (std::abs(number) > std::numeric_limits<int>::max()) throw DataError(value.ToText(), "the number is too great");
    return static_cast<int>(number);
}

bool IsOneOf(const Json& value, Ids ids) {
    return value.IsText() && std::ranges::find(ids, value.AsText()) != ids.end();
}

bool Holds(const Json& list, const Json& value) { return std::ranges::count(list.AsList(), value) > 0; }

Json* FindWith(Json& list, std::string_view member, const Json& value) {
    for (Json& record : list.AsList()) {
        // Searching for null also finds a record that lacks the member.
        if (MemberOrNull(record, member) == value) return &record;
    }
    return nullptr;
}

void CopyMembers(const Json& from, Json& to, std::initializer_list<std::string_view> members) {
    for (std::string_view member : members) to[member] = MemberOrNull(from, member);
}

bool KeepOnly(Json& record, std::initializer_list<std::string_view> members) {
    // Checked before anything is changed, so a failure leaves the record whole.
    if (!std::ranges::all_of(members, [&](std::string_view member) { return record.AsObject().Contains(member); }))
        return false;
    // Built apart from the record, because the values are still read from it.
    Json kept;
    CopyMembers(record, kept, members);
    record = std::move(kept);
    return true;
}

Json DateValue(DateTime date) { return std::string_view(TextForm<DateTime>::Write(date)); }

std::string TypeTag(std::string_view fullName) { return Format("{0}, {1}", fullName, kTypeModule); }

int TakeIndex(Json& level, std::string_view counter) {
    int index = ToInt(level.At(counter));
    // Widened before adding, so that the greatest int doesn't overflow. A counter of 7 returns 7
    // and becomes 8.
    level[counter] = int64_t{index} + 1;
    return index;
}

void AddArea(Json& level, int index, bool isRevealed) {
    Json& areas = level.At("Areas");
    // An existing area keeps its state, even if isRevealed differs.
    if (FindWith(areas, "Index", index)) return;
    areas.AsList().push_back(Json::Object{{"Index", index}, {"IsRevealed", isRevealed}, {"IsUnlocked", false}});
}

void AddEntity(Json& level, std::string_view id, int x, int y, const Json::Object& parameters) {
    Json entity = Json::Object{{"Id", id}, {"X", x}, {"Y", y}, {"IsActive", true}};
    entity["Index"] = TakeIndex(level, "EntityIndex");
    entity["Parameters"] = Json::List();
    for (const auto& [key, value] : parameters) AddParameter(entity, key, value);
    level.At("Entities").AsList().push_back(std::move(entity));
}

Json* FindParameter(Json& entity, std::string_view key) {
    Json* parameter = FindWith(entity.At("Parameters"), "Key", key);
    // Points into the entity itself, so writing through it changes the save.
    return parameter ? &(*parameter)["Value"] : nullptr;
}

void AddParameter(Json& entity, std::string_view key, Json value) {
    entity.At("Parameters").AsList().push_back(Json::Object{{"Key", key}, {"Value", std::move(value)}});
}

// A character without an entry counts as not explored.
bool IsExplored(const Json& itemsBook, std::string_view entityId) {
    return std::ranges::any_of(itemsBook.At("ExploredEntities").AsList(), [&](const Json& entry) {
        return MemberOrNull(entry, "Id") == entityId && MemberOrNull(entry, "IsExplored") == true;
    });
}

}  // namespace game::migration
