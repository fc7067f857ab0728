#pragma once

#include "liveops/framework/triggers/base_trigger.h"
#include "liveops/framework/triggers/kinds/trigger_parameters.h"

// Triggers that look at the board of the loaded level.
namespace game {

class EntityChainService;
class GameState;
class IMap;
class MapLevelService;

// Never holds on a level without workers.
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

// Compares a number with the count of the entities with one id, including hidden and inactive ones.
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

// Counts the entities that wait to be activated. Once the condition has held, it holds whenever its event comes.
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

// Counts the inactive stubs of one level, and all generators whose rest is due but hasn't been started.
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

// Counts the usable sources that have this many levels.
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

// Holds when a generator stands idle on its last level.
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
