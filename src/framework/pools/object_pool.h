#pragma once

#include <vector>

#include "framework/pools/poolable_object.h"

namespace game {

// The copies of one template. The one that came back last is handed out first; those destroyed with their parent are
// forgotten.
class ObjectPool : public engine::Tracked {
public:
    static constexpr int kMaxRecommendedCapacity = 30;

    // Free copies wait, hidden, under the given object.
    ObjectPool(engine::Object& objectParent, const engine::Template& source)
        : _objectParent(objectParent), _template(source) {}

    PoolableObject& GetObject(engine::Vector3 position, float rotation, engine::Object* parent);
    // Does nothing for one that isn't in use.
    void ReturnObject(PoolableObject& instance);

    // Free and used copies together.
    int Size() const;
    // Makes free copies until there are so many in all.
    void SetCapacity(int capacity);

    // Takes back every copy in use.
    void DisableCurrentPool();
    // Forgets all copies, and leaves them as they are.
    void DestroyPool();
    // The same, and they forget the pool.
    void Dispose();

private:
    using Instances = std::vector<engine::Ref<PoolableObject>>;

    PoolableObject& CreateObject(engine::Vector3 position, float rotation, engine::Object* parent, bool isHidden);

    engine::Ref<engine::Object> _objectParent;
    const engine::Template& _template;
    Instances _freeObjects;
    Instances _usedObjects;
};

}  // namespace game
