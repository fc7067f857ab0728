#pragma once

#include <initializer_list>
#include <span>
#include <string_view>

#include "engine/json/json.h"
#include "engine/time/date_time.h"

// Functions to read and change the records of an old save. The steps write names and ids as texts and don't use the
// game's constants, because these may change, while the meaning in old saves must stay the same.
namespace game::migration {

using Ids = std::span<const std::string_view>;

// A null value when the record has no such member.
const engine::Json& MemberOrNull(const engine::Json& record, std::string_view member);
// The rounded number. It must fit into an int.
int ToInt(const engine::Json& value);
bool IsOneOf(const engine::Json& value, Ids ids);
bool Holds(const engine::Json& list, const engine::Json& value);
// The first record in the list whose member has this value.
engine::Json* FindWith(engine::Json& list, std::string_view member, const engine::Json& value);
// Members that don't exist in the source become null.
void CopyMembers(const engine::Json& from, engine::Json& to, std::initializer_list<std::string_view> members);
// Removes all other members. If one of these is missing, it changes nothing and returns false.
bool KeepOnly(engine::Json& record, std::initializer_list<std::string_view> members);
engine::Json DateValue(engine::DateTime date);
// The value of "$type" for a record class.
std::string TypeTag(std::string_view fullName);

// Returns the value of the counter, and increases it.
int TakeIndex(engine::Json& level, std::string_view counter);
// Adds a locked area at the end of the level's areas, unless it exists.
void AddArea(engine::Json& level, int index, bool isRevealed = false);
// Adds an active entity with the level's next index.
void AddEntity(engine::Json& level, std::string_view id, int x, int y, const engine::Json::Object& parameters);

inline bool HasId(const engine::Json& entity, Ids ids) { return IsOneOf(MemberOrNull(entity, "Id"), ids); }
// The value of the entity's first parameter with this key.
engine::Json* FindParameter(engine::Json& entity, std::string_view key);
void AddParameter(engine::Json& entity, std::string_view key, engine::Json value);

bool IsExplored(const engine::Json& itemsBook, std::string_view entityId);

}  // namespace game::migration
