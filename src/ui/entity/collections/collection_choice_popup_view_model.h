/*
 * Holds the rows of a chest's offer and the popup that answers a tap on one of them. A row only
 * raises Clicked with itself; the popup subscribes to that in Init and acts through the services
 * given to Construct.
 */
#pragma once

#include <string>

#include "simulation/entities/entity_ptr.h"
#include "ui/entity/collections/chain_view_model.h"

namespace engine {
class ScrollView;
}

namespace game {

class ICommandsProcessor;
class IConfigManager;
class IEntityController;

struct ChoiceRewardViewModel : ViewModel {
    int Index = 0;  // the index among the chest's available rewards
    engine::Property<std::string> Icon{this};
    engine::Property<int> Amount{this};
    engine::Event<ChoiceRewardViewModel&> Clicked;

    // Passes the row itself, so one handler can serve every row and read Index from it.
    void OnClicked() { Clicked(*this); }

    BOUND(Icon, Amount, OnClicked)
    RECORD_FROM(ViewModel, ChoiceRewardViewModel)
};

// A chest that gives the one reward which the player taps.
class CollectionChoicePopupViewModel : public ChainViewModel {
public:
    // A plain field, like CollectionID: a change must be announced with OnPropertyChanged.
    std::string CollectionIcon;
    std::string CollectionID;
    engine::ObservableList<ChoiceRewardViewModel> Rewards;

    void Construct(ICommandsProcessor& commandsProcessor, IConfigManager& configManager,
                   IEntityController& entityController);
    void Init(EntityPtr entity);

    BOUND(CollectionIcon, CollectionID, Rewards)
    RECORD_FROM(ChainViewModel, CollectionChoicePopupViewModel, _rewardsScrollView)

private:
    void OnRewardSelected(const ChoiceRewardViewModel& reward);
    // The rows go when the window closes; Init builds them anew.
    void OnWindowClose() override { Rewards.Clear(); }

    engine::Ref<engine::ScrollView> _rewardsScrollView;
    ICommandsProcessor* _commandsProcessor = nullptr;
    IConfigManager* _configManager = nullptr;
    IEntityController* _entityController = nullptr;
    EntityPtr _entity;
};

}  // namespace game
