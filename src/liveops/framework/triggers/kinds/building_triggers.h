#pragma once

#include "liveops/framework/triggers/base_trigger.h"
#include "liveops/framework/triggers/kinds/trigger_parameters.h"

// The state of one house or aviary on the loaded map: the first one with the id in the parameter.
namespace game {

class GameState;

// Holds once the house's rewards have been collected.
class HouseUnlockedTrigger final : public BaseTrigger {
public:
    HouseUnlockedTrigger(const TriggerSetup& setup, GameState& state)
        : BaseTrigger(setup), _state(state), _houseId(setup.Parameter) {}
    void Init() override;

private:
    bool Holds() const override;

    const GameState& _state;
    const std::string _houseId;
};

// Holds when at least this many parts are built.
class HousePartBuiltTrigger final : public BaseTrigger {
public:
    HousePartBuiltTrigger(const TriggerSetup& setup, GameState& state)
        : BaseTrigger(setup), _state(state), _target(IdAndNumber::Parse(setup.Parameter)) {}
    void Init() override;

private:
    bool Holds() const override;

    const GameState& _state;
    const IdAndNumber _target;
};

class AviaryUnlockedTrigger final : public BaseTrigger {
public:
    AviaryUnlockedTrigger(const TriggerSetup& setup, GameState& state)
        : BaseTrigger(setup), _state(state), _aviaryId(setup.Parameter) {}
    void Init() override;

private:
    bool Holds() const override;

    const GameState& _state;
    const std::string _aviaryId;
};

// Holds when exactly this many animals live there.
class AviarySettleTrigger final : public BaseTrigger {
public:
    AviarySettleTrigger(const TriggerSetup& setup, GameState& state)
        : BaseTrigger(setup), _state(state), _target(IdAndNumber::Parse(setup.Parameter)) {}
    void Init() override;

private:
    bool Holds() const override;

    const GameState& _state;
    const IdAndNumber _target;
};

}  // namespace game
