#pragma once

#include <vector>

#include "engine/math/vector.h"
#include "save/config/entity_type.h"

namespace game {

// Decides whether a cell under the dragged entity is shown as a good place. What a drop really does is decided by the
// move command.

class EntityChainService;
class GameEntity;
class GameEntityView;
class IEntityMap;
class IEntitySortingService;
class IMoveLimiter;

class IEntityMoveProcessor {
public:
    virtual ~IEntityMoveProcessor() = default;
    // Called when the view has moved to another cell. Shows on the view whether that is a good place.
    virtual void OnMovedToCell(GameEntityView& view, engine::Vector2Int cell) = 0;
    // Whether the entity may be dropped on an IEntityMoveUITarget.
    virtual bool CanMoveToUI() const { return false; }
};

class BaseEntityMoveProcessor : public IEntityMoveProcessor {
public:
    BaseEntityMoveProcessor(IEntityMap& map, IMoveLimiter& limiter) : _map(map), _limiter(limiter) {}
    void OnMovedToCell(GameEntityView& view, engine::Vector2Int cell) final;

protected:
    // Called for an accessible cell below the entity. The occupant may be null, or the entity itself.
    virtual bool Accepts(const GameEntity& entity, const GameEntity* occupant) const = 0;
    // If false, the cell of the entity's origin decides for all its cells.
    virtual bool JudgesEachCell() const { return false; }
    static bool GivesWay(const GameEntity& entity, const GameEntity* occupant);

private:
    bool IsCellAccessible(engine::Vector2Int cell) const;

    const IEntityMap& _map;
    const IMoveLimiter& _limiter;
    std::vector<bool> _verdicts;  // one for each cell of the entity
};

class DefaultEntityMoveProcessor final : public BaseEntityMoveProcessor {
public:
    using BaseEntityMoveProcessor::BaseEntityMoveProcessor;

private:
    bool Accepts(const GameEntity& entity, const GameEntity* occupant) const override;
    bool JudgesEachCell() const override { return true; }
};

class AnimalEntityMoveProcessor final : public BaseEntityMoveProcessor {
public:
    using BaseEntityMoveProcessor::BaseEntityMoveProcessor;
    bool CanMoveToUI() const override { return true; }

private:
    bool Accepts(const GameEntity& animal, const GameEntity* occupant) const override;
};

// For the parts of houses.
class StubMoveProcessor final : public BaseEntityMoveProcessor {
public:
    StubMoveProcessor(IEntityMap& map, IMoveLimiter& limiter, EntityChainService& chains)
        : BaseEntityMoveProcessor(map, limiter), _chains(chains) {}

private:
    bool Accepts(const GameEntity& part, const GameEntity* occupant) const override;
    bool CorrectHouse(const GameEntity& house, const GameEntity& part) const;

    const EntityChainService& _chains;
};

class AuxiliaryToolMoveProcessor final : public BaseEntityMoveProcessor {
public:
    AuxiliaryToolMoveProcessor(IEntityMap& map, IMoveLimiter& limiter, IEntitySortingService& sorting)
        : BaseEntityMoveProcessor(map, limiter), _sorting(sorting) {}

private:
    bool Accepts(const GameEntity& tool, const GameEntity* occupant) const override;

    const IEntitySortingService& _sorting;
};

class MoveProcessors {
public:
    MoveProcessors(IEntityMap& map, IMoveLimiter& limiter, EntityChainService& chains, IEntitySortingService& sorting)
        : _default(map, limiter), _animal(map, limiter), _stub(map, limiter, chains), _tool(map, limiter, sorting) {}

    IEntityMoveProcessor& Of(EntityType type);

private:
    DefaultEntityMoveProcessor _default;
    AnimalEntityMoveProcessor _animal;
    StubMoveProcessor _stub;
    AuxiliaryToolMoveProcessor _tool;
};

}  // namespace game
