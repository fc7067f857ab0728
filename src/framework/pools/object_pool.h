#pragma once

#include <vector>

#include "framework/pools/poolable_object.h"

namespace game {

// The copies of one template. The copy that was returned last is used first. Copies that were destroyed with their
// parent are forgotten.
class ObjectPool : public engine::Tracked {
public:
    static constexpr int kMaxRecommendedCapacity = 30;

    // Free copies are kept hidden under the given object.
    ObjectPool(engine::Object& objectParent, const engine::Template& source)
        : _objectParent(objectParent), _template(source) {}

    PoolableObject& GetObject(engine::Vector3 position, float rotation, engine::Object* parent);
    // Does nothing when the copy isn't in use.
    void ReturnObject(PoolableObject& instance);

    // Free and used copies together.
    int Size() const;
    // Creates free copies until there are this many copies in total.
    void SetCapacity(int capacity);

    // Takes back every copy in use.
    void DisableCurrentPool();
    // Forgets all copies without destroying them.
    void DestroyPool();
    // The same. The copies forget the pool, too.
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
