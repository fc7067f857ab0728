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

    // Created at the first call. Templates whose roots have the same name share the pool of the first. A root without a
    // name uses the path of its template.
    ObjectPool& GetPool(const engine::Template& source);
    // Throws when there is no pool of that name.
    ObjectPool& Pool(const std::string& name);

    void DisableAllPools();
    // Forgets all pools. The next spawn creates a new one.
    void DestroyAllPools();
    void DisposeAllPools();

private:
    void OnCreated() override;

    std::map<std::string, ObjectPool> _pools;
    std::unordered_map<const engine::Template*, ObjectPool*> _poolOfTemplate;
};

}  // namespace game
