/*
 * Declares conditions on the player's level, explored items, tutorials, battle passes and areas. A
 * trigger reads its target from the setup's parameter once, in the constructor, and keeps
 * references to the data sources, which must therefore outlive it. Init subscribes to the matching
 * event, and Holds compares the target with what the sources say at the time of the check.
 */
#pragma once

#include "liveops/framework/triggers/base_trigger.h"
#include "liveops/framework/triggers/kinds/trigger_parameters.h"

// How far the player has come.
namespace game {

class IConfigManager;
class IMap;
class ItemBookService;
class LiveOpsDataProvider;
class MapLevelDataProvider;
class TutorialDataProvider;

// Holds from this level on, on one of the maps.
class BaseLevelTrigger : public BaseTrigger {
public:
    BaseLevelTrigger(const TriggerSetup& setup, MapLevelDataProvider& levels)
        : BaseTrigger(setup), _levels(levels), _targetLevel(ParseTriggerNumber(setup.Parameter)) {}
    void Init() override;

private:
    // The one thing the subclasses add: the id under which Holds looks up the saved progress. It
    // returns a view, so the text must outlive the call, as a constant does.
    virtual std::string_view TargetMapId() const = 0;
    bool Holds() const override;

    const MapLevelDataProvider& _levels;
    // This is 0 if the parameter isn't a number, and then a saved level of 0 or more is enough.
    const int _targetLevel;
};

class PlayerLevelTrigger final : public BaseLevelTrigger {
    using BaseLevelTrigger::BaseLevelTrigger;
    std::string_view TargetMapId() const override;
};

class ZooLevelTrigger final : public BaseLevelTrigger {
    using BaseLevelTrigger::BaseLevelTrigger;
    std::string_view TargetMapId() const override;
};

// The item is in the items book.
class ItemReceivingTrigger final : public BaseTrigger {
public:
    ItemReceivingTrigger(const TriggerSetup& setup, ItemBookService& book)
        : BaseTrigger(setup), _book(book), _entityId(setup.Parameter) {}
    void Init() override;

private:
    bool Holds() const override;

    const ItemBookService& _book;
    const std::string _entityId;
};

class TutorialFinishedTrigger final : public GatedTrigger {
public:
    TutorialFinishedTrigger(const TriggerSetup& setup, TutorialDataProvider& tutorials)
        : GatedTrigger(setup), _tutorials(tutorials), _tutorialId(setup.Parameter) {}
    void Init() override;

private:
    bool Holds() const override;

    const TutorialDataProvider& _tutorials;
    const std::string _tutorialId;
};

// Holds when any battle pass has reached this level, counted from 1.
class BattlePassLevelPassedTrigger final : public BaseTrigger {
public:
    BattlePassLevelPassedTrigger(const TriggerSetup& setup, LiveOpsDataProvider& liveOpses)
        : BaseTrigger(setup), _liveOpses(liveOpses), _level(ParseTriggerNumber(setup.Parameter)) {}
    void Init() override;

private:
    bool Holds() const override;

    const LiveOpsDataProvider& _liveOpses;
    // Holds adds 1 to the saved CurrentLevel before it compares, so a target of 1 is already met
    // by a pass at CurrentLevel 0.
    const int _level;
};

// Holds only while the map with this area is loaded.
class AreaUnlockedTrigger final : public BaseTrigger {
public:
    AreaUnlockedTrigger(const TriggerSetup& setup, IConfigManager& configs, MapLevelDataProvider& level, IMap& map)
        : BaseTrigger(setup), _configs(configs), _level(level), _map(map), _areaId(setup.Parameter) {}
    void Init() override;

private:
    bool Holds() const override;

    const IConfigManager& _configs;
    // Tells which level is loaded. Holds checks this before it turns to _map.
    const MapLevelDataProvider& _level;
    const IMap& _map;
    // The key of a LevelAreaConfig, not the index that the map uses; Holds takes the index from
    // that config.
    const std::string _areaId;
};

}  // namespace game
