/*
 * Defines the cell's record under an explicit name and builds its text form.
 */
#include "framework/utils/serializable_vector2_int.h"

#include "engine/records/define.h"
#include "engine/strings/format.h"

DEFINE_NAMED_RECORD(game::SerializableVector2Int, "Misc.SerializableVector2Int")

namespace game {

std::string SerializableVector2Int::ToText() const { return engine::Format("({0}; {1})", x, y); }

}  // namespace game
