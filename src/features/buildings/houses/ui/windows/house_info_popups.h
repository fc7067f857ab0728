/*
 * Declares three windows with one pattern: Construct stores the services, Init copies the house's
 * data into bound properties, and the view reads those. None of them keeps the house, so an open
 * window doesn't follow later changes. The level-up window needs no services and so has no
 * Construct.
 */
#pragma once

#include <string>

#include "engine/binding/observable_list.h"
#include "engine/binding/property.h"
#include "features/buildings/houses/ui/windows/house_window_items.h"
#include "ui/windows/animated_window_base.h"

namespace game {

class EntityChainService;
class GameEntity;
class IConfigManager;

// Three windows that only show information about a house.

// Explains how its parts become the house.
class HouseInfoPopupViewModel : public AnimatedWindowBase {
public:
    engine::Property<std::string> Name{this};  // a text's key
    engine::Property<std::string> HouseSmallIcon{this};
    engine::Property<std::string> HouseMediumIcon{this};
    engine::Property<std::string> HouseBigIcon{this};

    // Has to run before Init, which uses the pointer without a check.
    void Construct(EntityChainService& chains) { _chains = &chains; }
    // Throws if the house has no chain or the chain has fewer than three items.
    void Init(const GameEntity& house);

    BOUND(Name, HouseSmallIcon, HouseMediumIcon, HouseBigIcon)
    RECORD_FROM(AnimatedWindowBase, HouseInfoPopupViewModel)

private:
    EntityChainService* _chains = nullptr;
};

// Shows what raises the house's rating.
class HouseRatingInfoPopupViewModel : public AnimatedWindowBase {
public:
    // Stays empty for a house without an upgrade config.
    engine::ObservableList<UpgradeItemViewModel> Upgrades;
    // The first three items of the chain, counted from its start.
    engine::Property<std::string> HousePart1Icon{this};
    engine::Property<std::string> HousePart2Icon{this};
    engine::Property<std::string> HousePart3Icon{this};
    engine::Property<std::string> HouseBigIcon{this};

    void Construct(EntityChainService& chains, IConfigManager& configs) {
        _chains = &chains;
        _configs = &configs;
    }
    void Init(const GameEntity& house);

    BOUND(Upgrades, HousePart1Icon, HousePart2Icon, HousePart3Icon, HouseBigIcon)
    RECORD_FROM(AnimatedWindowBase, HouseRatingInfoPopupViewModel)

private:
    EntityChainService* _chains = nullptr;
    IConfigManager* _configs = nullptr;
};

// Shows the house's new rank.
class HouseLevelUpPopupViewModel : public AnimatedWindowBase {
public:
    engine::Property<std::string> IconPath{this};
    // One for each possible rank, filled up to and including the current one.
    engine::ObservableList<RankItemViewModel> Stars;

    void Init(const GameEntity& house);

    BOUND(IconPath, Stars)
    RECORD_FROM(AnimatedWindowBase, HouseLevelUpPopupViewModel)
};

}  // namespace game
