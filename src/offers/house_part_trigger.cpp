/*
 * Reads the house trigger from an offer's config and finds its house on the board.
 */
#include "offers/house_part_trigger.h"

#include <algorithm>
#include <vector>

#include "board/entities/entity_lists.h"
#include "engine/strings/strings.h"
#include "save/config/liveops/offer_configs.h"
#include "simulation/game_state.h"

namespace game {

using namespace engine;

// Triggers and parameters are parallel lists, matched by index. "house_mill,3" gives HouseId
// "house_mill" and Parts 3, while "house_mill" alone leaves Parts empty. If the parameter list is
// too short, the trigger is still returned, with an empty Parameter.
std::optional<HousePartTrigger> HousePartTrigger::Of(const OfferCommonConfig& config) {
    size_t index = std::ranges::find(config.ActivationTriggers, kName) - config.ActivationTriggers.begin();
    if (index == config.ActivationTriggers.size()) return std::nullopt;
    HousePartTrigger trigger;
    if (index < config.ActivationTriggersParams.size()) trigger.Parameter = config.ActivationTriggersParams[index];
    std::vector<std::string> pieces = Split(trigger.Parameter, ',');
    if (!pieces.empty()) trigger.HouseId = Trimmed(pieces[0]);
    if (pieces.size() >= 2) trigger.Parts = ParseNumber<int>(pieces[1]);
    return trigger;
}

EntityPtr HousePartTrigger::FindHouse(const GameState& state) const { return FirstWithId(state, HouseId); }

}  // namespace game
