#pragma once

#include <utility>

#include "engine/loop/frame_loop.h"
#include "ui/sequence/i_game_sequence_service.h"
#include "ui/sequence/ui_service.h"

namespace game {

// For windows that come by themselves. When nothing else is due they wait a moment, so that what has called for them,
// mostly a merge, is seen before they cover it. Whoever leaves before that sees them when he is back.
inline UIService::SequenceBuilder CreateCelebration(UIService& ui, const IGameSequenceService& sequencer,
                                                    int priority) {
    constexpr float kPause = 1;
    const SequenceQueue& queue = sequencer.AutoQueue();
    auto celebration = ui.CreateSequence(priority);
    GameSequence& steps = *celebration.Build();
    steps.Subject = ui.ThisMap();
    if (queue.IsEmpty() && !queue.IsPlaying()) steps.NotBefore = engine::FrameLoop::Current().Clock().Time + kPause;
    return celebration;
}

template <class T>
GameActionPtr ShowWindowSoon(UIService& ui, const IGameSequenceService& sequencer, std::function<void(T&)> onOpen,
                             int priority) {
    auto celebration = CreateCelebration(ui, sequencer, priority);
    celebration.template ShowWindow<T>(std::move(onOpen)).BuildAndSchedule();
    return celebration.Build();
}

}  // namespace game
