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

    // Gives it back to its pool. One that has none is destroyed.
    void Despawn();
    // Forgets its pool.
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
    // At a place in the world. Without a parent it stands under its pool's object.
    static T& Spawn(const engine::Template& source, engine::Vector3 position = {}, float rotation = 0,
                    engine::Object* parent = nullptr) {
        return dynamic_cast<T&>(SpawnAny(source, position, rotation, parent));
    }
    // Under the parent, where that stands.
    static T& Spawn(const engine::Template& source, engine::Object& parent) {
        return Spawn(source, parent.Position(), 0, &parent);
    }
};

}  // namespace game
