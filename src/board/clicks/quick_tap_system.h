#pragma once

#include "engine/scene/ref.h"
#include "simulation/systems/simulation_system.h"

namespace engine {
class Object;
}

namespace game {

class GameState;
class IEntityMap;
class IEventHandler;
class SelectionService;

// A tap counts only for the thing on which the finger came down, not for one that has appeared there since. The second
// tap of a double tap counts only for the target of the first, as it does on controls (engine/ui/quick_taps.h).
class QuickTapSystem final : public FrameTimeSystem<> {
public:
    QuickTapSystem(GameState& state, IEventHandler& input, SelectionService& selection, IEntityMap& map)
        : _state(state), _input(input), _selection(selection), _map(map) {}

    void DoUpdate(float) override;

private:
    engine::Object* FindPressed() const;

    GameState& _state;
    const IEventHandler& _input;
    const SelectionService& _selection;
    const IEntityMap& _map;
    bool _wasDown = false;
    engine::Ref<engine::Object> _pressed;
    bool _isTaken = false;
};

}  // namespace game
