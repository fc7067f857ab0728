/*
 * Keeps updatables in doubly linked lists, one for each queue number, whose links lie in the
 * updatables themselves. Adding appends to a list, and Update walks the lists in the map's order.
 * _cursor is a member so that a removal during a pass can move it on.
 */
#include "framework/updates/update_service.h"

#include <stdexcept>

#include "engine/log/log.h"

namespace game {

IUpdatable::~IUpdatable() {
    if (_node.Holder) _node.Holder->RemoveFromUpdateQueue(*this);
}

UpdateService::~UpdateService() {
    // Clears each Holder, or an updatable that outlives the service would call into it from its
    // destructor.
    for (auto& [number, queue] : _queues) {
        while (queue.First) UpdateService::RemoveFromUpdateQueue(*queue.First);
    }
}

void UpdateService::AddToUpdateQueue(IUpdatable& updatable) {
    if (updatable.IsInUpdateQueue()) return;
    int number = updatable.UpdateQueue();
    Queue& queue = _queues[number];
    // Removal uses this stored number, since an override of UpdateQueue is out of reach once
    // ~IUpdatable runs.
    updatable._node = {.Holder = this, .Queue = number, .Previous = queue.Last};
    (queue.Last ? queue.Last->_node.Next : queue.First) = &updatable;
    queue.Last = &updatable;
    if (!_endMarker) _endMarker = &updatable;
}

void UpdateService::RemoveFromUpdateQueue(IUpdatable& updatable) {
    UpdateQueueNode& node = updatable._node;
    if (!node.Holder) return;
    if (node.Holder != this) throw std::logic_error("the updatable is registered with another update service");
    if (_cursor == &updatable) _cursor = node.Next;
    if (_endMarker == &updatable) _endMarker = node.Previous;
    Queue& queue = _queues.at(node.Queue);
    (node.Previous ? node.Previous->_node.Next : queue.First) = node.Next;
    (node.Next ? node.Next->_node.Previous : queue.Last) = node.Previous;
    node = {};
}

void UpdateService::Update(float delta) {
    // Queues are never erased, so an equal size means the same queues.
    if (_queuesCache.size() != _queues.size()) {
        _queuesCache.clear();
        for (const auto& [number, queue] : _queues) _queuesCache.push_back(&queue);
    }
    for (size_t i = 0; i < _queuesCache.size(); ++i) RunPass(*_queuesCache[i], delta);
}

void UpdateService::RunPass(const Queue& queue, float delta) {
    _endMarker = nullptr;
    _cursor = queue.First;
    while (_cursor && _cursor != _endMarker) {
        IUpdatable& updatable = *_cursor;
        // Step on first: DoUpdate may remove or destroy its own updatable, and removal clears the
        // links.
        _cursor = updatable._node.Next;
        try {
            updatable.DoUpdate(delta);
        } catch (...) {
            engine::LogException(std::current_exception());
            // The log format has a line for the entry's label, which is always empty.
            engine::LogInfo("");
        }
    }
}

}  // namespace game
