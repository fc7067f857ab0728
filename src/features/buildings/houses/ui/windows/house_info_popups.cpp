/*
 * Fills three windows about a house, each in a single Init call. The data is copied from the
 * house's config, its component and its item chain, so a window shows the house as it was at that
 * moment.
 */
#include "features/buildings/houses/ui/windows/house_info_popups.h"

#include "board/chains/entity_chain_service.h"
#include "engine/scene/define_component.h"
#include "save/config/entities/building_configs.h"
#include "save/config/i_config_manager.h"
#include "simulation/components/building_components.h"
#include "simulation/entities/game_entity.h"

DEFINE_COMPONENT(game::HouseInfoPopupViewModel)
DEFINE_COMPONENT(game::HouseRatingInfoPopupViewModel)
DEFINE_COMPONENT(game::HouseLevelUpPopupViewModel)

namespace game {

using namespace engine;

void HouseInfoPopupViewModel::Init(const GameEntity& house) {
    Name = house.Config->Name;
    // Counts back from the chain's end: in a chain of 5 these are indexes 2, 3 and 4.
    HouseSmallIcon = ChainIconOf(*_chains, house, -3);
    HouseMediumIcon = ChainIconOf(*_chains, house, -2);
    HouseBigIcon = ChainIconOf(*_chains, house, -1);
}

void HouseRatingInfoPopupViewModel::Init(const GameEntity& house) {
    ShowUpgrades(Upgrades, house, *_configs);
    HousePart1Icon = ChainIconOf(*_chains, house, 0);
    HousePart2Icon = ChainIconOf(*_chains, house, 1);
    HousePart3Icon = ChainIconOf(*_chains, house, 2);
    HouseBigIcon = ChainIconOf(*_chains, house, -1);
}

void HouseLevelUpPopupViewModel::Init(const GameEntity& house) {
    const auto& state = house.Get<HouseComponent>();
    IconPath = house.Config->IconPath;
    // Rank counts from 0, so rank 2 of 5 fills three stars.
    ShowRankStars(Stars, state.MaxRank, static_cast<float>(state.Rank + 1));
}

}  // namespace game
