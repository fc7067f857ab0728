#include "features/buildings/houses/house_rank.h"

#include <algorithm>

#include "save/config/entities/building_configs.h"
#include "simulation/components/building_components.h"
#include "simulation/entities/game_entity.h"

namespace game {

using namespace engine;

bool IsAtTopRank(const HouseComponent& house) { return house.Rank + 1 >= house.MaxRank; }

bool IsPartOf(const GameEntity& house, const GameEntity& item) {
    const auto* state = house.Find<HouseComponent>();
    return state && state->UpgradeConfig && std::ranges::count(state->UpgradeConfig->ResourceIDs, item.Id()) > 0;
}

bool IsSparePartFor(const GameEntity& house, const GameEntity& item) {
    return house.IsActive && IsPartOf(house, item) && !IsAtTopRank(house.Get<HouseComponent>());
}

int RequiredRatingOf(const GameEntity& house) {
    return house.ConfigAs<HouseConfig>().RanksRatingAmount.at(house.Get<HouseComponent>().Rank);
}

float StarsOf(const GameEntity& house) {
    const auto& state = house.Get<HouseComponent>();
    if (IsAtTopRank(state)) return static_cast<float>(state.MaxRank + 1);
    int required = RequiredRatingOf(house);
    return static_cast<float>(state.Rank + 1) + (required > 0 ? static_cast<float>(state.RankProgress) / required : 0);
}

}  // namespace game
