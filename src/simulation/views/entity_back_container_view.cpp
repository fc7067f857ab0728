/*
 * Lays one copy of the template under each cell of an entity and passes visibility, layer and
 * animation calls on to all copies.
 */
#include "simulation/views/entity_back_container_view.h"

#include "engine/scene/define_component.h"
#include "map/i_entity_map.h"
#include "simulation/entities/game_entity.h"
#include "simulation/views/entity_back_view.h"

DEFINE_COMPONENT(game::EntityBackContainerView)

namespace game {

using namespace engine;

// Call this once: another call would add a second set of marks to the first.
void EntityBackContainerView::Init(IEntityMap& entityMap, EntityPtr entity) {
    _entity = std::move(entity);
    const Vector3 origin = entityMap.GetWorldPositionByCellIndex(_entity->Position()).value_or(Vector3{});
    for (int i = 0; i < _entity->SizeX(); ++i) {
        // SizeY is the inner loop, which fixes the index of each mark: in a 2 by 3 entity, cell
        // (1, 2) has index 1 * 3 + 2 = 5. The flags of PlayAnimationByState must use the same
        // order.
        for (int j = 0; j < _entity->SizeY(); ++j) {
            auto place = entityMap.GetWorldPositionByCellIndex({_entity->X() + i, _entity->Y() + j});
            auto& item = BackViewTemplate->CopyAs<EntityBackView>({.Parent = &Owner()});
            // A cell without a position on the map falls back to the origin, so its mark gets
            // offset zero.
            item.Owner().SetLocalPosition(place.value_or(origin) - origin);
            _items.emplace_back(item);
        }
    }
}

bool EntityBackContainerView::IsObstructed() const {
    // Before Init there is no entity, and the answer is false.
    return _entity && _entity->Availability() == ObjectAvailability::Obstructed;
}

void EntityBackContainerView::SetActiveState(bool isActive) {
    for (const auto& item : _items) item->SetActiveState(isActive);
}

void EntityBackContainerView::SetFront(bool isFront) {
    for (const auto& item : _items) item->SetFront(isFront);
}

void EntityBackContainerView::PlayAnimation(std::string_view key) {
    for (const auto& item : _items) item->PlayAnimation(key);
}

void EntityBackContainerView::PlayAnimationByState(std::string_view trueKey, std::string_view falseKey,
                                                   const std::vector<bool>& flags) {
    // Too few flags make at() throw after the earlier marks have already been changed. Surplus
    // flags are ignored.
    for (size_t i = 0; i < _items.size(); ++i) _items[i]->PlayAnimation(flags.at(i) ? trueKey : falseKey);
}

}  // namespace game
