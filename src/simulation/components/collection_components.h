#pragma once

#include <vector>

#include "simulation/components/component_interfaces.h"
#include "simulation/components/entity_component.h"

// What an entity gives when it is opened or has finished producing. The classes differ in how their data processors
// fill them.
namespace game {

struct CollectionByLevelComponent : EntityComponent, IHasWeightedRewards {};

struct ExtraCollectionByLevelComponent : CollectionByLevelComponent {
    std::vector<const RewardUnitConfig*> ExtraPossibleRewards;
};

struct WeightedCollectionHolderComponent : EntityComponent, IHasWeightedRewards {};

struct SelfCollectionComponent : EntityComponent, IHasWeightedRewards {};

struct AnimalsCollectionComponent : EntityComponent, IHasWeightedRewards {};

struct ChoiceCollectionComponent : EntityComponent, IHasWeightedRewards, IHasAvailableRewards {};

struct SelectionCollectionComponent : EntityComponent, IHasAvailableRewards {
    std::vector<int> Indices;  // the indices of the chosen rewards
};

struct FixedCollectionComponent : EntityComponent, IHasRewards {};

struct CollectionHolderComponent : EntityComponent, IHasRewards {};

}  // namespace game
