#include "ui/sequence/sequence_queue.h"

#include <algorithm>

namespace game {

bool SequenceQueue::ContainsWindow(const WindowType& windowType) const {
    return std::ranges::any_of(_pending.Nodes(),
                               [&](const auto& node) { return node.Item->ContainsWindow(windowType); });
}

void SequenceQueue::Enqueue(GameActionPtr action) {
    int priority = action->Priority;
    _pending.Enqueue(std::move(action), priority);
}

void SequenceQueue::MoveTo(SequenceQueue& other, std::span<const int> priorities) {
    auto pending = std::exchange(_pending, {});
    for (const auto& [action, priority] : pending.Nodes()) {
        (std::ranges::count(priorities, priority) ? other : *this).Enqueue(action);
    }
}

void SequenceQueue::TickCurrent() {
    if (_current && TickAction(*_current)) _current = nullptr;
}

void SequenceQueue::PlayNext() {
    if (IsPlaying() || IsEmpty()) return;
    _current = _pending.Dequeue();
    StartAction(_current);
}

}  // namespace game
