/*
 * Holds the slots of a chest's offer and the window that lets the player mark some of them. A slot
 * raises Clicked with itself, and the window answers with a command and refreshes the slots'
 * states. Construct and Init come before any click or purchase.
 */
#pragma once

#include <optional>
#include <string>

#include "engine/ui/reason.h"
#include "simulation/entities/entity_ptr.h"
#include "ui/entity/collections/chain_view_model.h"

namespace engine {
class ScrollView;
}

namespace game {

class ICommandsProcessor;
class IConfigManager;
class IEntityController;

// Disabled is for an unmarked slot once the maximum is reached; a marked one stays Selected, so it
// can still be taken back.
enum class SelectionCollectionSlotStatus { NotSelected, Selected, Disabled };
ENUM_NAMES(SelectionCollectionSlotStatus, NotSelected, Selected, Disabled)

struct SelectionCollectionSlotViewModel : ViewModel {
    int Index = 0;  // the index among the chest's available rewards
    std::string RewardID;
    engine::Property<SelectionCollectionSlotStatus> Status{this};
    // Has a value only while Status is Disabled; ShowMarks sets the two together.
    engine::Property<std::optional<engine::Reason>> WhyNot{this};
    engine::Property<int> RewardAmount{this};
    engine::Property<std::string> Icon{this};
    engine::Event<SelectionCollectionSlotViewModel&> Clicked;

    void OnClick() { Clicked(*this); }

    BOUND(Status, WhyNot, RewardAmount, Icon, OnClick)
    RECORD_FROM(ViewModel, SelectionCollectionSlotViewModel)
};

// The window of a chest from which the player chooses several rewards. Each choice is saved at once.
class SelectionCollectionViewModel : public UiWindowBase {
public:
    engine::Property<int> MaxChooseCount{this};
    engine::Property<int> ChosenCount{this};
    // True only when exactly MaxChooseCount rewards are marked, and false again after the
    // purchase.
    engine::Property<bool> CanBuy{this};
    engine::ObservableList<SelectionCollectionSlotViewModel> Slots;

    void Construct(IConfigManager& configs, EntityChainService& chains, ICommandsProcessor& commands,
                   IEntityController& entityController);
    void Init(EntityPtr entity);
    void BuyButtonClick();
    // Sends no command, so the marks made so far are left as they are.
    void ManualClose() { Close(); }

    BOUND(MaxChooseCount, ChosenCount, CanBuy, Slots, BuyButtonClick, ManualClose)
    RECORD_FROM(UiWindowBase, SelectionCollectionViewModel, _chain, _rewardsScrollView)

private:
    void OnSlotClick(SelectionCollectionSlotViewModel& slot);
    void ShowMarks();

    // The base class here isn't ChainViewModel, so the window has its own strip and fills it in
    // Init.
    engine::Ref<CollectionChainViewModel> _chain;
    engine::Ref<engine::ScrollView> _rewardsScrollView;
    IConfigManager* _configs = nullptr;
    EntityChainService* _chains = nullptr;
    ICommandsProcessor* _commands = nullptr;
    IEntityController* _entityController = nullptr;
    EntityPtr _entity;
    // Set by the purchase and cleared by Init; blocks slot clicks in between.
    bool _isConfirmed = false;
};

}  // namespace game
