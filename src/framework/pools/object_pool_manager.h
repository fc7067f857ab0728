#pragma once

#include <map>
#include <string>
#include <string_view>
#include <unordered_map>

#include "framework/pools/object_pool.h"

namespace game {

// Holds the pools of the game scene, each under a child of its own object.
class ObjectPoolManager final : public engine::Component {
public:
    RECORD_FROM(engine::Component, ObjectPoolManager)

    // Throws when no loaded scene has one.
    static ObjectPoolManager& Instance();
    static std::string GetPoolName(std::string_view baseName) { return std::string(baseName) + " pool"; }

    // Made on first demand. Templates whose roots have the same name share the pool of the first; a root without a
    // name goes by the path of its template.
    ObjectPool& GetPool(const engine::Template& source);
    // Throws when there is none of that name.
    ObjectPool& Pool(const std::string& name);

    void DisableAllPools();
    // The next spawn begins a new pool.
    void DestroyAllPools();
    void DisposeAllPools();

private:
    void OnCreated() override;

    std::map<std::string, ObjectPool> _pools;
    std::unordered_map<const engine::Template*, ObjectPool*> _poolOfTemplate;
};

}  // namespace game
