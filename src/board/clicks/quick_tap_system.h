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

// A tap is for what the finger came down on, not for what has come there since; and quick taps are all for what took
// the first of them, on the board as on controls (engine/ui/quick_taps.h).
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
