/*
 * When a dragged view reaches a cell, OnMovedToCell judges the cells below it and shows the result
 * on the view and its marks. The steps are the same for each kind of entity; subclasses only
 * supply Accepts, and may ask for a verdict per cell through JudgesEachCell. MoveProcessors holds
 * one processor per kind and hands it out by entity type.
 */
#include "board/moving/move_processors.h"

#include <algorithm>

#include "board/chains/entity_chain_service.h"
#include "board/moving/drag_looks.h"
#include "board/moving/move_limiter.h"
#include "board/sorting/i_entity_sorting_service.h"
#include "map/grid/level_cell.h"
#include "map/i_entity_map.h"
#include "save/config/entities/building_configs.h"
#include "simulation/components/building_components.h"
#include "simulation/components/component_interfaces.h"
#include "simulation/effects/view_visual_effects_controller.h"
#include "simulation/entities/game_entity.h"
#include "simulation/views/entity_back_container_view.h"
#include "simulation/views/entity_view_visual.h"
#include "simulation/views/game_entity_view.h"

namespace game {

using namespace engine;

namespace {

bool CorrectAviary(const GameEntity& building, const GameEntity& animal) {
    const auto* aviary = building.Find<AviaryComponent>();
    // The last place may still be filled: with a capacity of 4, a count of 3 passes and a count of
    // 4 doesn't.
    return aviary && aviary->AnimalID == animal.Id() && aviary->IsUnlocked && !aviary->IsUpgrading &&
           aviary->EntityCount < aviary->EntityCapacity;
}

}  // namespace

void BaseEntityMoveProcessor::OnMovedToCell(GameEntityView& view, Vector2Int cell) {
    const GameEntity& entity = *view.Entity;
    _verdicts.clear();
    for (Vector2Int covered : CellBlock{cell, entity.Size()}) {
        // If the origin decides, it is judged again for each covered cell, so a 2x2 entity still
        // gets four verdicts, all equal.
        Vector2Int judged = JudgesEachCell() ? covered : cell;
        _verdicts.push_back(IsCellAccessible(judged) && Accepts(entity, _map.GetEntityOnCell(judged).get()));
    }
    // One bad cell makes the whole place wrong, while the marks below still show each cell's own
    // verdict.
    bool isAllowed = std::find(_verdicts.begin(), _verdicts.end(), false) == _verdicts.end();

    view.Effects->PlayAnimation(isAllowed ? DragLook::kIdle : DragLook::kWrongPlace);
    if (view.BackView) view.BackView->PlayAnimationByState(DragLook::kGoodPlace, DragLook::kWrongPlace, _verdicts);
    // Set for a wrong place, too: it tells where the view is, and DragFollower compares with it to
    // notice the next change.
    view.VisualPosition = cell;
    SetVisualState(view, isAllowed ? VisualState::Normal : VisualState::Locked);
}

bool BaseEntityMoveProcessor::IsCellAccessible(Vector2Int position) const {
    // Must come first, so that GetCell is asked only for cells that exist.
    if (!_map.IsCellExist(position)) return false;
    const LevelCell& cell = _map.GetCell(position);
    return cell.IsAccessible && !cell.IsBlockedByOtherObjects() &&
           (_limiter.InitialPositionAllowed(position) || _limiter.TargetPositionAllowed(position));
}

bool BaseEntityMoveProcessor::GivesWay(const GameEntity& entity, const GameEntity* occupant) {
    if (!occupant || occupant == &entity) return true;
    // The listed types stay put even if they cover one cell; others give way only if they do.
    switch (occupant->Type) {
        case EntityType::StaticResourceSource:
        case EntityType::Harbor:
        case EntityType::StaticSourceGenerator:
        case EntityType::StaticObject:
        case EntityType::IslandFlag: return false;
        default: return occupant->IsOneCell();
    }
}

bool DefaultEntityMoveProcessor::Accepts(const GameEntity& entity, const GameEntity* occupant) const {
    // An obstructed entity pushes nothing aside and needs an empty cell.
    return entity.Availability() == ObjectAvailability::Obstructed ? !occupant : GivesWay(entity, occupant);
}

bool AnimalEntityMoveProcessor::Accepts(const GameEntity& animal, const GameEntity* occupant) const {
    // An aviary is judged by its own rule and not by GivesWay, which would look only at its type
    // and size.
    if (occupant && occupant->Type == EntityType::Aviary) return CorrectAviary(*occupant, animal);
    return GivesWay(animal, occupant);
}

bool StubMoveProcessor::Accepts(const GameEntity& part, const GameEntity* occupant) const {
    if (occupant && occupant->Type == EntityType::House) return CorrectHouse(*occupant, part);
    return GivesWay(part, occupant);
}

bool StubMoveProcessor::CorrectHouse(const GameEntity& house, const GameEntity& part) const {
    if (!part.IsActive) return false;
    // An active house takes the parts that its chain holds. An inactive one takes only the part
    // named in its config, and only while it is neither built nor has its updatable component
    // running.
    if (house.IsActive) {
        const EntityChain* chain = _chains.GetChainOfEntity(house.Id());
        return chain && chain->Holds(part.Id());
    }
    if (house.Get<HouseComponent>().IsBuilt || house.Get<IUpdatableEntity>().IsActive) return false;
    return house.ConfigAs<HouseConfig>().PartID == part.Id();
}

bool AuxiliaryToolMoveProcessor::Accepts(const GameEntity&, const GameEntity* occupant) const {
    // Unlike the other processors, this one refuses an empty cell: a tool needs something to sort.
    return occupant && _sorting.IsEntitySortable(*occupant);
}

IEntityMoveProcessor& MoveProcessors::Of(EntityType type) {
    switch (type) {
        case EntityType::Animal: return _animal;
        case EntityType::Stub: return _stub;
        case EntityType::AuxiliaryTool: return _tool;
        // Types without a case of their own are judged cell by cell.
        default: return _default;
    }
}

}  // namespace game
