#pragma once

#include "debug/menu/cheat_page.h"
#include "engine/collections/function_ref.h"
#include "engine/math/vector.h"
#include "framework/rewards/reward_entry.h"
#include "simulation/entities/entity_ptr.h"
#include "simulation/rewards/reward_view_type.h"

namespace game {

// Brings, removes and finds things on the board. Items are written "berry_1:3;chest_1", cells "4:5;4:6".
class EntityCheats final : public CheatSet {
public:
    static void Describe(CheatPage<EntityCheats>& page);

    // Puts them all into one reward object.
    void AddEntityByUFO(const std::string& entityIDs) { AddEntity(entityIDs, RewardViewType::UFO); }
    // Puts each into a reward object of its own.
    void AddEntityByAirship(const std::string& entityIDs);
    // You can also give the id of any item in the chain.
    void AddChain(const std::string& chainId);
    void SpawnHouse(const std::string& houseId);
    void ExploreAllItemsBookItems();

    void RemoveRemovable();
    void RemoveAtPositions(const std::string& input);
    void OnRemoveAllToggleChange();
    void RemoveNessie();
    void RemoveAll();

    void GetInfoAtPositions(const std::string& input);
    // Finds the entity by the name of its view: "Entity: berry_1 69 (Collectable)".
    void MoveToEntityByIndex(const std::string& viewObjectName);
    void MoveToEntityById(const std::string& entityId);
    void MoveToCell(int x, int y);

private:
    void AddEntity(std::string_view entityIDs, RewardViewType viewType);
    void Deliver(RewardEntries items, RewardViewType viewType);
    void RemoveShown(engine::FunctionRef<bool(const GameEntity&)> fits);
    void RemoveEntity(const EntityPtr& entity, float duration = 0.5f);
    void MoveCamera(engine::Vector3 position);

    CheatSwitch _removeAllOn;
};

}  // namespace game
