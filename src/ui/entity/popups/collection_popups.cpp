#include "ui/entity/popups/collection_popups.h"

#include <algorithm>

#include "controllers/i_entity_controller.h"
#include "controllers/i_ui_controller.h"
#include "economy/commands/calculate_rewards_commands.h"
#include "engine/strings/strings.h"
#include "features/progression/items_book/item_book_service.h"
#include "framework/commands/i_commands_processor.h"
#include "liveops/framework/i_obsolete_entities_service.h"
#include "save/config/i_config_manager.h"
#include "save/config/meta_config.h"
#include "save/constants.h"
#include "simulation/components/producer_components.h"
#include "simulation/entities/collection_types.h"
#include "simulation/entities/game_entity.h"

using namespace engine;

namespace game {

CollectionPopupUI::CollectionPopupUI(IConfigManager& configs, IUIController& ui, const ItemBookService& book)
    : _ui(ui), _book(book) {
    if (const auto* ids = configs.Get<MetaConfig>(Constants::kAutoCollections))
        _autoCollections = Split(ids->Value, ';');
}

void CollectionPopupUI::OnShow(const EntityPtr& entity) {
    IEntityController& controller = Services().EntityController;
    int x = entity->X(), y = entity->Y();
    if (Services().ObsoleteEntities.IsEntityObsolete(*entity)) return controller.ReplaceObsoleteEntity(x, y).Forget();
    ProcessRandomRewards(entity);
    (OpensWithoutWindow(*entity) ? controller.OpenCollection(x, y) : _ui.OpenCollectionWindow(x, y)).Forget();
}

bool CollectionPopupUI::OpensWithoutWindow(const GameEntity& entity) const {
    if (std::ranges::count(_autoCollections, entity.Id()) > 0) return true;
    if (IsPlainChest(entity.Type) && _book.WasOpened(entity.Id())) return true;
    bool isDrawnOrChosen = entity.Has<IHasWeightedRewards>() || entity.Has<IHasAvailableRewards>();
    return isDrawnOrChosen && !entity.Get<IHasRewards>().Rewards.empty();
}

void ChoiceCollectionPopupUI::ProcessRandomRewards(const EntityPtr& entity) {
    Services().Commands.Execute(CalculateChoiceRewardsCommand{.Entity = entity}).Forget();
}

void SelectionCollectionPopupUI::ProcessRandomRewards(const EntityPtr& entity) {
    Services().Commands.Execute(CalculateSelectionRewardsCommand{.Entity = entity}).Forget();
}

void CollectionSourcePopupUI::OnShow(const EntityPtr& entity) {
    if (entity->Get<CollectionSourceComponent>().State == ProducingState::Ready)
        HideAfter(&IEntityController::FinishProducing);
}

}  // namespace game
