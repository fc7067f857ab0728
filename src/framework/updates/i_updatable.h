#pragma once

namespace game {

class IUpdatable;
class UpdateService;

// The links of an updatable in a queue of an update service.
struct UpdateQueueNode {
    UpdateService* Holder = nullptr;
    int Queue = 0;
    IUpdatable* Previous = nullptr;
    IUpdatable* Next = nullptr;
};

// Is updated by an update service. The destructor unregisters it.
class IUpdatable {
public:
    IUpdatable() = default;
    IUpdatable(const IUpdatable&) = delete;
    IUpdatable& operator=(const IUpdatable&) = delete;
    virtual ~IUpdatable();

    // One step; delta is in seconds.
    virtual void DoUpdate(float delta) = 0;
    // Lower queues run first.
    virtual int UpdateQueue() const { return 0; }

    bool IsInUpdateQueue() const { return _node.Holder != nullptr; }

private:
    friend class UpdateService;
    UpdateQueueNode _node;
};

}  // namespace game
