/*
 * Keeps the data of the chest window: the bound name and icon, the reward tiles and the entity
 * they describe. Construct comes first, then SetData, and only then OpenCollection.
 */
#pragma once

#include <string>

#include "simulation/entities/entity_ptr.h"
#include "ui/entity/collections/chain_view_model.h"

namespace engine {
class ScrollView;
}

namespace game {

class IConfigManager;
class IEntityController;
class RewardList;
class RewardProcessor;

// Shows what a chest may hold, and opens it.
class CollectionViewModel : public ChainViewModel {
public:
    std::string CollectionIcon;
    std::string CollectionID;
    std::string CollectionName;  // a text's key
    // Set from the entity's type: true only for a FixedCollection.
    bool HoldsAlwaysTheSame = false;

    void Construct(RewardProcessor& rewardProcessor, IConfigManager& configManager,
                   IEntityController& entityController);
    void SetData(EntityPtr entity);
    void OpenCollection();

    BOUND(CollectionIcon, CollectionID, CollectionName, HoldsAlwaysTheSame, OpenCollection)
    RECORD_FROM(ChainViewModel, CollectionViewModel, _rewards, _rewardsScrollView)

private:
    // Reads _entity, so SetData calls it after storing the new one.
    void ShowRewards();

    engine::Ref<RewardList> _rewards;  // in a grid
    engine::Ref<engine::ScrollView> _rewardsScrollView;
    RewardProcessor* _rewardProcessor = nullptr;
    IConfigManager* _configManager = nullptr;
    IEntityController* _entityController = nullptr;
    EntityPtr _entity;
};

// The same window with another look.
class HealingItemItemCollectionViewModel : public CollectionViewModel {
    // Adds no members; as a type of its own it can be asked for by type and filled through the
    // same SetData.
    RECORD_FROM(CollectionViewModel, HealingItemItemCollectionViewModel)
};

}  // namespace game
