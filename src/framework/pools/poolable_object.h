#pragma once

#include "engine/math/vector.h"
#include "engine/scene/component.h"
#include "engine/scene/template.h"

namespace game {

class ObjectPool;

// The root component of a template whose copies are kept and used again. The scene needs an ObjectPoolManager.
//
//     engine::Ref<PoolableAnimator> burst = PoolableAnimator::Spawn(*_burstTemplate, Owner());
//     burst->Despawn();
class PoolableObject : public engine::Component {
public:
    RECORD_FROM(engine::Component, PoolableObject)

    // Returns the object to its pool. Without a pool, destroys it.
    void Despawn();
    // Makes the object forget its pool.
    void Dispose() { _pool = nullptr; }

protected:
    virtual void OnSpawn() {}
    virtual void OnRelease() {}

    static PoolableObject& SpawnAny(const engine::Template& source, engine::Vector3 position, float rotation,
                                    engine::Object* parent);

private:
    friend class ObjectPool;
    engine::Ref<ObjectPool> _pool;
};

// The base of a pooled class T.
template <class T>
class Poolable : public PoolableObject {
public:
    // Creates a copy at a point in the world. Without a parent, it is placed under the pool's object.
    static T& Spawn(const engine::Template& source, engine::Vector3 position = {}, float rotation = 0,
                    engine::Object* parent = nullptr) {
        return dynamic_cast<T&>(SpawnAny(source, position, rotation, parent));
    }
    // Creates a copy under the parent and at its position.
    static T& Spawn(const engine::Template& source, engine::Object& parent) {
        return Spawn(source, parent.Position(), 0, &parent);
    }
};

}  // namespace game
