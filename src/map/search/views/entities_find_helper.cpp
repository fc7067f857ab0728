/*
 * Finds the entity on the board that best represents a merge chain, then moves the camera to it
 * and marks it for a while. Candidates are sorted into one slot per chain level, filled by members
 * of the chain or by chests whose rewards belong to it. The choice is then made from the highest
 * level down, and the shop opens if no slot was filled.
 */
#include "map/search/views/entities_find_helper.h"

#include <ranges>

#include "board/chains/entity_chain_service.h"
#include "economy/rewards/reward_processor.h"
#include "economy/shops/i_shop_windows.h"
#include "map/camera/camera_focus_controller.h"
#include "map/camera/camera_root.h"
#include "simulation/components/component_interfaces.h"
#include "simulation/entities/game_entity.h"
#include "simulation/game_state.h"
#include "simulation/views/game_entity_view.h"
#include "tutorial/i_tutorial_helper.h"

namespace game {

using namespace engine;

namespace {

constexpr Vector2 kFoundMarkerOffset{0, 0.5f};

bool IsAnimal(const GameEntity& entity) { return entity.Type == EntityType::Animal; }

}  // namespace

void EntitiesFindHelper::FocusEntity(std::string_view targetId) {
    EntityPtr entity = TryGetEntityToFocus(targetId);
    if (!entity) return _shops.ShowSpecialTab();
    // The view needs no check, because TryGetEntityToFocus passes over entities without one.
    _camera.FocusController->Focus(&entity->View->Owner());
    _markers->ShowTempWorldMarker(entity->View->Owner(), kFoundMarkerOffset, 0);
}

EntityPtr EntitiesFindHelper::TryGetEntityToFocus(std::string_view targetId) const {
    const EntityChain* chain = _chains.GetChainOfEntity(targetId);
    if (!chain) return nullptr;

    // The index is the level in the chain: five configs give the slots 0 to 4, all null at first.
    Entities slots(chain->EntityConfigs.size());
    // A chest is offered under the id of each reward and not under its own, so one chest can hold
    // several slots. Ids outside the chain have a negative level and are dropped.
    auto offer = [&](const EntityPtr& entity, std::string_view asId) {
        int level = chain->LevelOf(asId);
        if (level >= 0 && TakesSlot(*entity, slots[level].get())) slots[level] = entity;
    };
    bool hasSeenMember = false;
    for (const EntityPtr& entity : _state.Entities) {
        if (!entity->IsAvailable() || !entity->View) continue;
        if (chain->Holds(entity->Id())) {
            hasSeenMember = true;
            offer(entity, entity->Id());
        } else if (const auto* chest = hasSeenMember ? nullptr : entity->Find<IHasWeightedRewards>()) {
            for (const std::string& id : _rewards.GetCollectionRewards(*chest, entity.get())) offer(entity, id);
        }
    }

    // Erasing keeps the order, so the last slot left is the highest level filled. From {a, null,
    // c, null} remain {a, c}, and c is returned if neither is an animal.
    std::erase(slots, nullptr);
    for (const EntityPtr& holder : slots | std::views::reverse) {
        if (IsAnimal(*holder)) return holder;
    }
    return slots.empty() ? nullptr : slots.back();
}

bool EntitiesFindHelper::TakesSlot(const GameEntity& candidate, const GameEntity* holder) const {
    if (!holder) return true;
    auto distanceOf = [this](const GameEntity& entity) {
        // Measured from where the camera is now, so the same board can give another result after
        // the camera has moved.
        return Vector3::Distance(entity.View->Owner().Position(), _camera.Owner().Position());
    };
    return distanceOf(candidate) <= distanceOf(*holder) && (!IsAnimal(candidate) || IsAnimal(*holder));
}

}  // namespace game
