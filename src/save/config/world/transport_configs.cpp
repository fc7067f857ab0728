/*
 * A floating gifts record passes only if the base check does and both interval lists have the same
 * length; two empty lists pass too.
 */
#include "save/config/world/transport_configs.h"

namespace game {

bool FloatingGiftsConfig::Validate(const ConfigsById& all) const {
    return EntityWithId::Validate(all) && IntervalTimeMin.size() == IntervalTimeMax.size();
}

}  // namespace game
