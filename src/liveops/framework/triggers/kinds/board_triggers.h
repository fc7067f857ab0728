#pragma once

#include "liveops/framework/triggers/base_trigger.h"
#include "liveops/framework/triggers/kinds/trigger_parameters.h"

// What stands on the board of the loaded level.
namespace game {

class EntityChainService;
class GameState;
class IMap;
class MapLevelService;

// Never on a level without workers.
class NoFreeWorkersTrigger final : public GatedTrigger {
public:
    NoFreeWorkersTrigger(const TriggerSetup& setup, GameState& state, MapLevelService& levels)
        : GatedTrigger(setup), _state(state), _levels(levels) {}
    void Init() override;

private:
    bool Holds() const override;

    const GameState& _state;
    const MapLevelService& _levels;
};

class NotEnoughSpaceTrigger final : public GatedTrigger {
public:
    NotEnoughSpaceTrigger(const TriggerSetup& setup, IMap& map) : GatedTrigger(setup), _map(map) {}
    void Init() override;

private:
    bool Holds() const override;

    const IMap& _map;
};

// Compares a number with that of the entities of one id, hidden and inactive ones too.
class EntityCountChangedTrigger : public BaseTrigger {
public:
    EntityCountChangedTrigger(const TriggerSetup& setup, GameState& state)
        : BaseTrigger(setup), _state(state), _target(IdAndNumber::Parse(setup.Parameter)) {}
    void Init() override;

protected:
    int CurrentAmount() const;
    int TargetAmount() const { return _target.Number; }

private:
    const GameState& _state;
    const IdAndNumber _target;
};

class EntityCountLessTrigger final : public EntityCountChangedTrigger {
    using EntityCountChangedTrigger::EntityCountChangedTrigger;
    bool Holds() const override { return CurrentAmount() < TargetAmount(); }
};

class EntityCountMoreTrigger final : public EntityCountChangedTrigger {
    using EntityCountChangedTrigger::EntityCountChangedTrigger;
    bool Holds() const override { return CurrentAmount() > TargetAmount(); }
};

// So many entities wait to be activated. Once that has held, it holds at each of its events.
class InactiveObjectsCountTrigger final : public GatedTrigger {
public:
    InactiveObjectsCountTrigger(const TriggerSetup& setup, GameState& state)
        : GatedTrigger(setup), _state(state), _range(TriggerRange::Parse(setup.Parameter)) {}
    void Init() override;

private:
    bool Holds() const override;

    const GameState& _state;
    const TriggerRange _range;
};

// Counts the inactive stubs of a level, and the generators of any whose rest hasn't begun.
class InactiveEntityWithLevelAppearTrigger final : public GatedTrigger {
public:
    InactiveEntityWithLevelAppearTrigger(const TriggerSetup& setup, GameState& state, EntityChainService& chains)
        : GatedTrigger(setup), _state(state), _chains(chains), _wanted(LevelAndRange::Parse(setup.Parameter)) {}
    void Init() override;

private:
    bool Holds() const override;

    const GameState& _state;
    const EntityChainService& _chains;
    const LevelAndRange _wanted;
};

// Counts the usable sources that have so many levels.
class HasObjectsWithMaxLevelTrigger final : public GatedTrigger {
public:
    HasObjectsWithMaxLevelTrigger(const TriggerSetup& setup, GameState& state)
        : GatedTrigger(setup), _state(state), _wanted(LevelAndRange::Parse(setup.Parameter)) {}
    void Init() override;

private:
    bool Holds() const override;

    const GameState& _state;
    const LevelAndRange _wanted;
};

// A generator stands idle on its last level.
class HasCompletedSourceGeneratorTrigger final : public GatedTrigger {
public:
    HasCompletedSourceGeneratorTrigger(const TriggerSetup& setup, GameState& state)
        : GatedTrigger(setup), _state(state) {}
    void Init() override;

private:
    bool Holds() const override;

    const GameState& _state;
};

}  // namespace game
