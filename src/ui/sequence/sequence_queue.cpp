#include "ui/sequence/sequence_queue.h"

#include <algorithm>

namespace game {
namespace {

constexpr size_t kChildrenPerNode = 4;

}  // namespace

bool SequenceQueue::ContainsWindow(const WindowType& windowType) const {
    return std::ranges::any_of(_heap, [&](const Node& node) { return node.Action->ContainsWindow(windowType); });
}

void SequenceQueue::Enqueue(GameActionPtr action) {
    int priority = action->Priority;
    _heap.push_back({std::move(action), priority});
    for (size_t at = _heap.size() - 1; at > 0;) {
        size_t parent = (at - 1) / kChildrenPerNode;
        if (priority >= _heap[parent].Priority) break;
        std::swap(_heap[at], _heap[parent]);
        at = parent;
    }
}

GameActionPtr SequenceQueue::Dequeue() {
    std::swap(_heap.front(), _heap.back());
    GameActionPtr first = std::move(_heap.back().Action);
    _heap.pop_back();
    for (size_t at = 0; at * kChildrenPerNode + 1 < _heap.size();) {
        size_t firstChild = at * kChildrenPerNode + 1;
        auto children = std::span(_heap).subspan(firstChild, std::min(kChildrenPerNode, _heap.size() - firstChild));
        auto least = std::ranges::min_element(children, {}, &Node::Priority);
        if (least->Priority >= _heap[at].Priority) break;
        std::swap(_heap[at], *least);
        at = firstChild + (least - children.begin());
    }
    return first;
}

void SequenceQueue::MoveTo(SequenceQueue& other, std::span<const int> priorities) {
    for (Node& node : std::exchange(_heap, {})) {
        (std::ranges::count(priorities, node.Priority) ? other : *this).Enqueue(std::move(node.Action));
    }
}

void SequenceQueue::TickCurrent() {
    if (_current && TickAction(*_current)) _current = nullptr;
}

void SequenceQueue::PlayNext() {
    if (IsPlaying() || IsEmpty()) return;
    _current = Dequeue();
    StartAction(_current);
}

}  // namespace game
