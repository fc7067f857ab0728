#pragma once

#include <string>

#include "engine/binding/observable_list.h"
#include "engine/binding/property.h"
#include "ui/view_models/view_model.h"

namespace game {

class EntityChainService;
class GameEntity;
class IConfigManager;

// The items in the lists of the house windows.

// One star.
class RankItemViewModel : public ViewModel {
public:
    engine::Property<float> Fill{this};

    BOUND(Fill)
    RECORD_FROM(ViewModel, RankItemViewModel)
};

// 2.5 fills two stars and a half.
void ShowRankStars(engine::ObservableList<RankItemViewModel>& stars, int count, float filled);

// Something that a house gives.
class HouseRewardItemViewModel : public ViewModel {
public:
    engine::Property<std::string> ResourceIcon{this};

    BOUND(ResourceIcon)
    RECORD_FROM(ViewModel, HouseRewardItemViewModel)
};

// Something that raises a house's rating, and by how much.
class UpgradeItemViewModel : public ViewModel {
public:
    engine::Property<std::string> ID{this};
    engine::Property<std::string> ResourceIcon{this};
    engine::Property<int> ResourceAmount{this};
    engine::Property<bool> IsWithNextArrow{this};

    BOUND(ID, ResourceIcon, ResourceAmount, IsWithNextArrow)
    RECORD_FROM(ViewModel, UpgradeItemViewModel)
};

void ShowUpgrades(engine::ObservableList<UpgradeItemViewModel>& upgrades, const GameEntity& house,
                  const IConfigManager& configs);

// The picture of an item in the house's chain. Negative levels count from the chain's end: -1 is the house itself.
std::string ChainIconOf(const EntityChainService& chains, const GameEntity& house, int level);

}  // namespace game
