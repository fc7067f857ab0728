/*
 * Finds or creates the pool for a template. GetPool looks first by the template's address, then by
 * the pool name, and remembers the result for the next call. Instance returns the manager that was
 * created last.
 */
#include "framework/pools/object_pool_manager.h"

#include <pugixml.hpp>
#include <stdexcept>

#include "engine/scene/define_component.h"

DEFINE_COMPONENT(game::ObjectPoolManager)

namespace game {

using namespace engine;

namespace {
Ref<ObjectPoolManager> currentPoolManager;
}

void ObjectPoolManager::OnCreated() { currentPoolManager = this; }

ObjectPoolManager& ObjectPoolManager::Instance() {
    if (!currentPoolManager) throw std::logic_error("nothing can be spawned: the scene has no ObjectPoolManager");
    return *currentPoolManager;
}

ObjectPool& ObjectPoolManager::GetPool(const Template& source) {
    if (auto known = _poolOfTemplate.find(&source); known != _poolOfTemplate.end()) return *known->second;
    std::string name = GetPoolName(source.Xml().attribute("name").as_string(source.Path().c_str()));
    auto pool = _pools.find(name);
    // The child object is added only when the name is new. Pointers to the pools stay valid as
    // others are added, since std::map doesn't move its elements.
    if (pool == _pools.end()) pool = _pools.try_emplace(name, Owner().AddChild(name), source).first;
    _poolOfTemplate.emplace(&source, &pool->second);
    return pool->second;
}

ObjectPool& ObjectPoolManager::Pool(const std::string& name) {
    auto pool = _pools.find(name);
    if (pool == _pools.end()) throw std::out_of_range("there is no pool named \"" + name + "\"");
    return pool->second;
}

void ObjectPoolManager::DisableAllPools() {
    for (auto& [name, pool] : _pools) pool.DisableCurrentPool();
}

void ObjectPoolManager::DestroyAllPools() {
    // These pointers lead into _pools. If they were kept, GetPool would return a destroyed pool.
    _poolOfTemplate.clear();
    _pools.clear();
}

void ObjectPoolManager::DisposeAllPools() {
    for (auto& [name, pool] : _pools) pool.Dispose();
}

}  // namespace game
