/*
 * Fills the popup of a basket from its entity and opens the basket on request. Init must run
 * before OpenCollection, which reads the cell from the kept entity.
 */
#include "ui/entity/collections/animals_collection_popup_view_model.h"

#include "controllers/i_entity_controller.h"
#include "engine/scene/define_component.h"
#include "engine/strings/format.h"
#include "save/config/entities/game_entity_config.h"
#include "save/config/world/reward_configs.h"
#include "simulation/components/component_interfaces.h"
#include "simulation/entities/game_entity.h"

DEFINE_COMPONENT(game::AnimalsCollectionPopupViewModel)

namespace game {

namespace {

std::string AmountOfFirst(const std::vector<const RewardUnitConfig*>& units) {
    // Only the first unit counts. Its counts 2, 5 and 3 give "2-5", a single 3 gives "3"; no unit,
    // a null one or one without counts gives an empty text.
    if (units.empty() || !units.front() || units.front()->TotalCounts.empty()) return {};
    auto [fewest, most] = std::ranges::minmax(units.front()->TotalCounts);
    return fewest == most ? engine::Format("{0}", most) : engine::Format("{0}-{1}", fewest, most);
}

}  // namespace

void AnimalsCollectionPopupViewModel::Init(EntityPtr entity) {
    _entity = std::move(entity);
    Icon = _entity->Config->IconPath;
    ItemsAmountStr = AmountOfFirst(_entity->Get<IHasWeightedRewards>().PossibleRewards);
}

void AnimalsCollectionPopupViewModel::OpenCollection() {
    if (IsClosing) return;
    _entityController->OpenCollection(_entity->X(), _entity->Y()).Forget();
    Close();
}

}  // namespace game
