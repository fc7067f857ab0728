#pragma once

#include <map>
#include <vector>

#include "framework/updates/i_updatable.h"
#include "framework/updates/service.h"

namespace game {

class IUpdateService {
public:
    virtual ~IUpdateService() = default;
    // Does nothing when it is registered already, here or with another service.
    virtual void AddToUpdateQueue(IUpdatable& updatable) = 0;
    // Does nothing when it isn't registered.
    virtual void RemoveFromUpdateQueue(IUpdatable& updatable) = 0;
    virtual void Update(float delta) = 0;
};

// Runs its updatables queue by queue, lowest number first, and within a queue in the order of registration. Updatables
// may be added and removed during a pass. If one throws, that is logged and the next one runs. The container's
// UpdateService is the one that runs every frame.
class UpdateService : public Service, public IUpdateService {
public:
    UpdateService() = default;
    UpdateService(const UpdateService&) = delete;
    ~UpdateService() override;

    void AddToUpdateQueue(IUpdatable& updatable) override;
    void RemoveFromUpdateQueue(IUpdatable& updatable) override;
    void Update(float delta) override;

private:
    struct Queue {
        IUpdatable* First = nullptr;
        IUpdatable* Last = nullptr;
    };

    void RunPass(const Queue& queue, float delta);

    std::map<int, Queue> _queues;
    std::vector<const Queue*> _queuesCache;  // those that were there when the running Update began
    IUpdatable* _cursor = nullptr;           // runs next
    IUpdatable* _endMarker = nullptr;        // the first one added during the pass, which stops before it
};

}  // namespace game
