#pragma once

#include <optional>
#include <string>
#include <string_view>

#include "engine/math/vector.h"
#include "simulation/entities/entity_ptr.h"

namespace game {

class GameState;
struct OfferCommonConfig;

// The trigger of an offer that comes with a part of a house: "house_dairy,2".
struct HousePartTrigger {
    static constexpr std::string_view kName = "HousePartBuilt";

    std::string Parameter;
    std::string HouseId;
    std::optional<int> Parts;  // empty when the parameter has no number

    // Empty for an offer with another trigger.
    static std::optional<HousePartTrigger> Of(const OfferCommonConfig& config);
    // Null when it isn't on the board.
    EntityPtr FindHouse(const GameState& state) const;
};

}  // namespace game
