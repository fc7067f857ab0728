#pragma once

#include <initializer_list>
#include <span>
#include <string_view>

#include "engine/json/json.h"
#include "engine/time/date_time.h"

// Reading and changing the records of an old save. The steps spell out their names and ids instead of using the game's
// constants: they must keep meaning what they meant when those saves were written.
namespace game::migration {

using Ids = std::span<const std::string_view>;

// Null when the record lacks it.
const engine::Json& MemberOrNull(const engine::Json& record, std::string_view member);
// A number that fits an int, rounded.
int ToInt(const engine::Json& value);
bool IsOneOf(const engine::Json& value, Ids ids);
bool Holds(const engine::Json& list, const engine::Json& value);
// The first record of a list whose member has the value.
engine::Json* FindWith(engine::Json& list, std::string_view member, const engine::Json& value);
// What the source lacks becomes null.
void CopyMembers(const engine::Json& from, engine::Json& to, std::initializer_list<std::string_view> members);
// Drops all other members. False, and nothing dropped, when one of these is missing.
bool KeepOnly(engine::Json& record, std::initializer_list<std::string_view> members);
engine::Json DateValue(engine::DateTime date);
// The "$type" of a record class.
std::string TypeTag(std::string_view fullName);

// Gives the counter's value and counts on.
int TakeIndex(engine::Json& level, std::string_view counter);
// Locked, at the end of the level's areas, unless it is there.
void AddArea(engine::Json& level, int index, bool isRevealed = false);
// Active, under the level's next index.
void AddEntity(engine::Json& level, std::string_view id, int x, int y, const engine::Json::Object& parameters);

inline bool HasId(const engine::Json& entity, Ids ids) { return IsOneOf(MemberOrNull(entity, "Id"), ids); }
// The value of the entity's first parameter with the key.
engine::Json* FindParameter(engine::Json& entity, std::string_view key);
void AddParameter(engine::Json& entity, std::string_view key, engine::Json value);

bool IsExplored(const engine::Json& itemsBook, std::string_view entityId);

}  // namespace game::migration
