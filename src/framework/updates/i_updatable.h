#pragma once

namespace game {

class IUpdatable;
class UpdateService;

// The place of an updatable in the queues of an update service.
struct UpdateQueueNode {
    UpdateService* Holder = nullptr;
    int Queue = 0;
    IUpdatable* Previous = nullptr;
    IUpdatable* Next = nullptr;
};

// Takes part in the passes of an update service, and leaves it at the latest when it is destroyed.
class IUpdatable {
public:
    IUpdatable() = default;
    IUpdatable(const IUpdatable&) = delete;
    IUpdatable& operator=(const IUpdatable&) = delete;
    virtual ~IUpdatable();

    // One step of so many seconds.
    virtual void DoUpdate(float delta) = 0;
    // Lower queues run first.
    virtual int UpdateQueue() const { return 0; }

    bool IsInUpdateQueue() const { return _node.Holder != nullptr; }

private:
    friend class UpdateService;
    UpdateQueueNode _node;
};

}  // namespace game
