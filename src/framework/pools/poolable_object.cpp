/*
 * Takes an object from the pool of its template and gives it back. SpawnAny calls OnSpawn when the
 * copy is already placed and active, and Despawn calls OnRelease before the pool deactivates it.
 */
#include "framework/pools/poolable_object.h"

#include "engine/log/log.h"
#include "engine/scene/define_component.h"
#include "framework/pools/object_pool_manager.h"
#include "framework/utils/class_name.h"

DEFINE_COMPONENT(game::PoolableObject)

namespace game {

using namespace engine;

PoolableObject& PoolableObject::SpawnAny(const Template& source, Vector3 position, float rotation, Object* parent) {
    PoolableObject& instance = ObjectPoolManager::Instance().GetPool(source).GetObject(position, rotation, parent);
    instance.OnSpawn();
    return instance;
}

void PoolableObject::Despawn() {
    // The pool is null for an object that no pool created, and after Dispose.
    if (!_pool) {
        LogInfo(FullClassName(typeid(*this)) + " pool doesn't work properly");
        Owner().Destroy();
        return;
    }
    OnRelease();
    _pool->ReturnObject(*this);
}

}  // namespace game
