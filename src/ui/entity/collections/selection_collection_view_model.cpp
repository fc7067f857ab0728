/*
 * Runs the window in which the player marks several rewards and then confirms them. The marks live
 * in the entity's SelectionCollectionComponent, not in the window: a click sends a command, and
 * ShowMarks then derives every slot's state and the counts from the component. BuyButtonClick
 * confirms the marks, asks for the chest to be opened and closes the window. Init must come before
 * any click.
 */
#include "ui/entity/collections/selection_collection_view_model.h"

#include "board/chains/entity_chain_service.h"
#include "controllers/i_entity_controller.h"
#include "economy/commands/select_rewards_commands.h"
#include "engine/scene/define_component.h"
#include "engine/strings/text_key.h"
#include "engine/ui/widgets/scroll_view.h"
#include "framework/commands/i_commands_processor.h"
#include "save/config/entities/collection_configs.h"
#include "save/config/i_config_manager.h"
#include "simulation/components/collection_components.h"
#include "simulation/entities/game_entity.h"
#include "ui/entity/collections/offered_rewards.h"
#include "ui/switchers/state_switchers.h"

namespace game {

using namespace engine;
using SelectionCollectionSlotStateSwitcher = BaseStateSwitcher<SelectionCollectionSlotStatus>;
}  // namespace game

DEFINE_VIEW_MODEL(game::SelectionCollectionSlotViewModel)
DEFINE_COMPONENT(game::SelectionCollectionSlotStateSwitcher)
DEFINE_COMPONENT(game::SelectionCollectionViewModel)

namespace game {

void SelectionCollectionViewModel::Construct(IConfigManager& configs, EntityChainService& chains,
                                             ICommandsProcessor& commands, IEntityController& entityController) {
    _configs = &configs;
    _chains = &chains;
    _commands = &commands;
    _entityController = &entityController;
}

void SelectionCollectionViewModel::Init(EntityPtr entity) {
    _entity = std::move(entity);
    // Slot clicks are ignored while this is set, so a new chest has to start without it.
    _isConfirmed = false;
    MaxChooseCount = _entity->ConfigAs<SelectionCollectionConcreteConfig>().MaxChooseCount;
    Slots.Clear();
    ForEachOfferedReward(*_entity, *_configs, [this](int index, const GameEntityConfig& config, int amount) {
        SelectionCollectionSlotViewModel& slot = Slots.Add();
        slot.Index = index;
        slot.RewardID = config.Id;
        slot.Icon = config.IconPath;
        slot.RewardAmount = amount;
        slot.Clicked.Add(*this, [this](SelectionCollectionSlotViewModel& clicked) { OnSlotClick(clicked); });
    });
    // Comes after the slots are added, since it sets the state of each. Marks that the chest
    // already carries show up at once.
    ShowMarks();
    _rewardsScrollView->SetNormalizedPosition({0, 0});
    _chain->Show(_chains->GetChainOfEntity(_entity->Id()), _entity->Id());
}

void SelectionCollectionViewModel::OnSlotClick(SelectionCollectionSlotViewModel& slot) {
    using enum SelectionCollectionSlotStatus;
    if (_isConfirmed || *slot.Status == Disabled) return;
    if (*slot.Status == Selected) {
        _commands->Execute(RemoveSelectionEntityRewardCommand{_entity, slot.Index}).Forget();
    } else {
        _commands->Execute(AddSelectionEntityRewardCommand{_entity, slot.Index}).Forget();
    }
    // Reads the marks back from the entity, so it relies on the command having changed them by the
    // time Execute returns.
    ShowMarks();
}

void SelectionCollectionViewModel::ShowMarks() {
    using enum SelectionCollectionSlotStatus;
    const std::vector<int>& marks = _entity->Get<SelectionCollectionComponent>().Indices;
    ChosenCount = static_cast<int>(marks.size());
    CanBuy = *ChosenCount == *MaxChooseCount;
    for (const auto& slot : Slots) {
        bool isMarked = std::ranges::count(marks, slot->Index) > 0;
        // With a maximum of 2 and marks 0 and 3, slots 0 and 3 are Selected and the rest Disabled.
        // Taking mark 3 away makes all but slot 0 NotSelected again.
        slot->Status = isMarked ? Selected : *ChosenCount >= *MaxChooseCount ? Disabled : NotSelected;
        slot->WhyNot =
            *slot->Status == Disabled ? std::optional(engine::Reason{"selection_enough"_text}) : std::nullopt;
    }
}

void SelectionCollectionViewModel::BuyButtonClick() {
    if (!CanBuy) return;
    _commands->Execute(SetSelectionEntityRewardCommand{_entity}).Forget();
    // From here on slot clicks do nothing, so they can't change the marks after they are
    // confirmed.
    _isConfirmed = true;
    _entityController->OpenCollection(_entity->X(), _entity->Y()).Forget();
    CanBuy = false;
    Close();
}

}  // namespace game
