/*
 * Defines both save records and the short text form: Id "axe", Index 7 gives "axe[7] at (3:4)".
 */
#include "save/entities/persistent_game_entity_data.h"

#include "engine/records/define.h"
#include "engine/strings/format.h"

DEFINE_RECORD(game::EntityParameter)
DEFINE_RECORD(game::PersistentGameEntityData)

namespace game {

std::string PersistentGameEntityData::ToText() const {
    return engine::Format("{0}[{1}] at ({2}:{3})", Id, Index, X, Y);
}

}  // namespace game
