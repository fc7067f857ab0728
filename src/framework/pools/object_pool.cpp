/*
 * Hands out copies of a template and takes them back for reuse. A copy that the pool knows is in
 * one of two lists: GetObject puts it among the used ones, ReturnObject among the free ones. An
 * entry becomes null when its copy is destroyed elsewhere, so the code drops or skips null
 * entries.
 */
#include "framework/pools/object_pool.h"

#include <algorithm>

#include "engine/log/log.h"
#include "engine/strings/format.h"

namespace game {

using namespace engine;

PoolableObject& ObjectPool::GetObject(Vector3 position, float rotation, Object* parent) {
    std::erase(_freeObjects, nullptr);
    std::erase(_usedObjects, nullptr);
    Ref<PoolableObject> instance;
    if (_freeObjects.empty()) {
        instance = CreateObject(position, rotation, parent, false);
    } else {
        instance = std::move(_freeObjects.back());
        _freeObjects.pop_back();
        Object& object = instance->Owner();
        // The local scale must be kept. Otherwise the scales of all earlier parents would add up.
        object.SetParent(parent ? parent : &*_objectParent, false);
        object.SetPosition(position);
        object.SetRotation(rotation);
        object.SetActive(true);
    }
    _usedObjects.push_back(instance);
    return *instance;
}

PoolableObject& ObjectPool::CreateObject(Vector3 position, float rotation, Object* parent, bool isHidden) {
    auto& instance = _template.CopyAs<PoolableObject>(
        {.Parent = parent ? parent : &*_objectParent, .Position = position, .Rotation = rotation, .Hidden = isHidden});
    // Without this link, Despawn would destroy the copy instead of returning it.
    instance._pool = this;
    return instance;
}

void ObjectPool::ReturnObject(PoolableObject& instance) {
    // A copy that is returned twice is no longer in the used list. Without this check it would get
    // into the free list twice and be given to two callers.
    if (std::erase(_usedObjects, &instance) == 0) return;
    Object& object = instance.Owner();
    object.SetActive(false);
    if (object.Parent() != _objectParent.Get()) object.SetParent(&*_objectParent, false);
    _freeObjects.emplace_back(instance);
}

int ObjectPool::Size() const {
    auto isThere = [](const Ref<PoolableObject>& instance) { return instance != nullptr; };
    return static_cast<int>(std::ranges::count_if(_freeObjects, isThere) +
                            std::ranges::count_if(_usedObjects, isThere));
}

void ObjectPool::SetCapacity(int capacity) {
    if (capacity > kMaxRecommendedCapacity) {
        LogWarning(Format("Setting pool capacity higher than {0} is not recommended", kMaxRecommendedCapacity));
    }
    // With 3 copies and a capacity of 5, two hidden ones are created. A capacity below the current
    // size removes nothing.
    for (int size = Size(); size < capacity; ++size) _freeObjects.emplace_back(CreateObject({}, 0, nullptr, true));
}

void ObjectPool::DisableCurrentPool() {
    // Goes through a copy of the list, since ReturnObject erases from _usedObjects.
    for (const Ref<PoolableObject>& instance : Instances(_usedObjects)) {
        if (instance) ReturnObject(*instance);
    }
}

void ObjectPool::DestroyPool() {
    _freeObjects.clear();
    _usedObjects.clear();
}

void ObjectPool::Dispose() {
    for (const Instances* instances : {&_freeObjects, &_usedObjects}) {
        for (const Ref<PoolableObject>& instance : *instances) {
            // The copies must forget the pool before the lists are cleared, since the pool can't
            // reach them afterwards.
            if (instance) instance->Dispose();
        }
    }
    DestroyPool();
}

}  // namespace game
