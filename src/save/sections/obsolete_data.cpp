/*
 * Builds the table of the three reward types on the first call and returns the same one
 * afterwards.
 */
#include "save/sections/obsolete_data.h"

#include "engine/records/define.h"

DEFINE_RECORD(game::ObsoleteEntityData)
DEFINE_RECORD(game::ObsoleteData)

namespace game {

const engine::RecordTable& ObsoleteData::NamedTypes() {
    static const auto table = engine::RecordTable::Of<RewardEntry, ExtendedRewardEntry, CollectableRewardEntry>();
    return table;
}

}  // namespace game
