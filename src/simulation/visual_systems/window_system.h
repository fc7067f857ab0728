/*
 * Each frame in the game, first lets the layer service check its windows, then counts down the
 * delay of the window queue and updates the sequence once that has run out. The delay is shared
 * through WindowQueueProcessor, so other code can hold the queues back by setting it.
 */
#pragma once

#include "simulation/systems/simulation_system.h"
#include "startup/i_application_state.h"
#include "ui/layers/ui_layer_service.h"
#include "ui/sequence/i_game_sequence_service.h"
#include "ui/sequence/window_queue_processor.h"

namespace game {

// Closes windows whose subject is gone, and updates the queues of windows, unless they are held back.
class WindowSystem final : public FrameTimeSystem<ExecutionOrder::Windows> {
public:
    WindowSystem(IApplicationState& application, UILayerService& windows, IGameSequenceService& sequence,
                 WindowQueueProcessor& queue)
        : _application(application), _windows(windows), _sequence(sequence), _queue(queue) {}

    // Before the game is entered nothing happens, so a delay set during loading doesn't run down
    // either.
    void DoUpdate(float deltaTime) override {
        if (!_application.IsInGame()) return;
        _windows.CheckSubjects();
        // With a delay of 0.05 and frames of 0.02 seconds, the third frame is the first to update
        // the sequence. Nothing here stops the value at zero, so a new delay must be assigned, not
        // added.
        _queue.Delay -= deltaTime;
        if (_queue.Delay <= 0) _sequence.Update();
    }

private:
    IApplicationState& _application;
    UILayerService& _windows;
    IGameSequenceService& _sequence;
    WindowQueueProcessor& _queue;
};

}  // namespace game
