#pragma once

#include <algorithm>
#include <span>
#include <vector>

namespace engine {

// The smallest priority comes first. Elements with the same priority don't come in the order in which they were added:
// A, B, C, D come as A, D, C, B. That is the order of a heap with four children for each node.
template <class T>
class PriorityQueue {
public:
    struct Node {
        T Item;
        int Priority;
    };

    bool IsEmpty() const { return _heap.empty(); }
    // As the heap holds them.
    std::span<const Node> Nodes() const { return _heap; }
    void Clear() { _heap.clear(); }

    void Enqueue(T item, int priority) {
        _heap.push_back({std::move(item), priority});
        for (size_t at = _heap.size() - 1; at > 0;) {
            size_t parent = (at - 1) / kChildrenPerNode;
            if (priority >= _heap[parent].Priority) break;
            std::swap(_heap[at], _heap[parent]);
            at = parent;
        }
    }

    // It must not be empty.
    T Dequeue() {
        std::swap(_heap.front(), _heap.back());
        T first = std::move(_heap.back().Item);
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

private:
    static constexpr size_t kChildrenPerNode = 4;

    std::vector<Node> _heap;
};

}  // namespace engine
