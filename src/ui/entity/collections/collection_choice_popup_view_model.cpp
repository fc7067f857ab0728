/*
 * Runs the popup in which one tap on a reward both chooses it and opens the chest. Init turns the
 * offered rewards into rows, and a row's click leads to OnRewardSelected, which sends the choice,
 * asks for the chest on its cell to be opened and closes the window.
 */
#include "ui/entity/collections/collection_choice_popup_view_model.h"

#include "controllers/i_entity_controller.h"
#include "economy/commands/select_rewards_commands.h"
#include "engine/scene/define_component.h"
#include "engine/ui/widgets/scroll_view.h"
#include "framework/commands/i_commands_processor.h"
#include "save/config/entities/game_entity_config.h"
#include "save/config/i_config_manager.h"
#include "simulation/components/component_interfaces.h"
#include "simulation/entities/game_entity.h"
#include "ui/entity/collections/offered_rewards.h"

DEFINE_VIEW_MODEL(game::ChoiceRewardViewModel)
DEFINE_COMPONENT(game::CollectionChoicePopupViewModel)

namespace game {

void CollectionChoicePopupViewModel::Construct(ICommandsProcessor& commandsProcessor, IConfigManager& configManager,
                                               IEntityController& entityController) {
    _commandsProcessor = &commandsProcessor;
    _configManager = &configManager;
    _entityController = &entityController;
}

void CollectionChoicePopupViewModel::Init(EntityPtr entity) {
    // Checked before the move below, after which the parameter can't be relied on.
    if (entity->Type != EntityType::ChoiceCollection || !entity->Has<IHasWeightedRewards>()) return;
    _entity = std::move(entity);
    Rewards.Clear();
    ForEachOfferedReward(*_entity, *_configManager, [this](int index, const GameEntityConfig& config, int amount) {
        ChoiceRewardViewModel& reward = Rewards.Add();
        // Comes from the chest's offer, not from the row's place in Rewards: a reward without a
        // config gets no row, so the two can differ.
        reward.Index = index;
        reward.Icon = config.IconPath;
        reward.Amount = amount;
        reward.Clicked.Add(*this, [this](ChoiceRewardViewModel& chosen) { OnRewardSelected(chosen); });
    });
    _rewardsScrollView->SetNormalizedPosition({0, 0});
    CollectionIcon = _entity->Config->IconPath;
    CollectionID = _entity->Id();
    // Both are plain strings and not properties, so the bindings have to be told by hand.
    OnPropertyChanged("CollectionID", "CollectionIcon");
    FillChain(CollectionID);
}

void CollectionChoicePopupViewModel::OnRewardSelected(const ChoiceRewardViewModel& reward) {
    if (IsClosing) return;
    // The choice is sent first, so the request to open the chest never goes out ahead of it.
    _commandsProcessor->Execute(SelectEntityRewardCommand{_entity, reward.Index}).Forget();
    _entityController->OpenCollection(_entity->X(), _entity->Y()).Forget();
    Close();
}

}  // namespace game
