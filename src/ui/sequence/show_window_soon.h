#pragma once

#include <utility>

#include "ui/sequence/actions/timed_actions.h"
#include "ui/sequence/i_game_sequence_service.h"
#include "ui/sequence/ui_service.h"

namespace game {

// For a window that comes by itself. When nothing else is due it waits a moment, so that what has called for it, mostly
// a merge, is seen before the window covers it.
template <class T>
void ShowWindowSoon(UIService& ui, const IGameSequenceService& sequencer, std::function<void(T&)> onOpen,
                    int priority) {
    constexpr float kPause = 1;
    const SequenceQueue& queue = sequencer.AutoQueue();
    auto celebration = ui.CreateSequence(priority);
    if (queue.IsEmpty() && !queue.IsPlaying())
        celebration.Build()->Append(std::make_shared<PauseAction>(sequencer, kPause));
    celebration.template ShowWindow<T>(std::move(onOpen)).BuildAndSchedule();
}

}  // namespace game
