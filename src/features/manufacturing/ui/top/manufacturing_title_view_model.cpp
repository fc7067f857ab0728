/*
 * Fills the top of the manufacturing window for one house. The title panel finds the house's chain
 * and its colour entry, then hands them to the header and ribbon views, which copy the values into
 * bound properties. The rank panel works apart from this and rebuilds its stars from the house's
 * config and current rank.
 */
#include "features/manufacturing/ui/top/manufacturing_title_view_model.h"

#include <algorithm>
#include <stdexcept>

#include "board/chains/entity_chain.h"
#include "board/chains/entity_chain_service.h"
#include "engine/scene/define_component.h"
#include "engine/strings/format.h"
#include "features/buildings/houses/house_rank.h"
#include "save/config/entities/building_configs.h"
#include "save/config/world/chain_configs.h"
#include "simulation/entities/game_entity.h"

DEFINE_RECORD(game::HouseData)
DEFINE_COMPONENT(game::HeaderViewModel)
DEFINE_COMPONENT(game::ManufacturingRibbonViewModel)
DEFINE_COMPONENT(game::ManufacturingTitleViewModel)
DEFINE_COMPONENT(game::HouseRankViewModel)

namespace game {

void HeaderViewModel::Init(const HouseData& data, const std::string& title, const std::string& houseIcon) {
    Title = title;
    HouseIcon = houseIcon;
    HeaderBackgroundColor = data.HeaderBackgroundColor;
    HeaderTextColor = data.HeaderTextColor;
    TimerBackgroundColor = data.TimerBackgroundColor;
    TimerTextColor = data.TimerTextColor;
    HeaderCornerColor = data.HeaderCornerColor;
}

void ManufacturingRibbonViewModel::Init(const HouseData& data) {
    RibbonTopOuterColor = data.RibbonTopOuterColor;
    RibbonTopInnerColor = data.RibbonTopInnerColor;
    RibbonProgressBarColor = data.RibbonProgressBarColor;
    RibbonBottomMainColor = data.RibbonBottomMainColor;
    RibbonShineColor = data.RibbonShineColor;
}

void ManufacturingTitleViewModel::SetEntity(const EntityPtr& house) {
    const EntityChain* chain = _chains->GetChainOfEntity(house->Id());
    // The search is linear and stops at the first match, so a second entry with the same id would
    // have no effect.
    auto data = std::ranges::find(housesData, house->Id(), &HouseData::HouseId);
    // Both lookups are checked before either view is touched, so a failure leaves the earlier
    // title and colours whole instead of half replaced.
    if (!chain || data == housesData.end()) {
        throw std::invalid_argument(
            engine::Format("{0} needs a chain, and its colours in the manufacturing window.", house->Id()));
    }
    // The title comes from the chain's config but the icon from the house's own config.
    headerView->Init(*data, chain->Config->Name, house->Config->IconPath);
    ribbon->Init(*data);
}

void HouseRankViewModel::SetEntity(const EntityPtr& house) {
    ShowRankStars(Stars, house->ConfigAs<HouseConfig>().MaxRank, StarsOf(*house));
}

}  // namespace game
