/*
 * Uses boosters that are given by their cell on the board. The public calls only check and ask;
 * the Confirm methods run later, from the window's answer, so the board may have changed in
 * between. PutBack ends a cancelled or refused use on a target, and UseUp removes the entity after
 * a confirmed one.
 */
#pragma once

#include <memory>

#include "engine/container/injected.h"
#include "simulation/boosters/i_entity_booster_service.h"
#include "simulation/entities/entity_ptr.h"

namespace game {

class Booster;
class BoosterAnimationHelper;
class GameState;
class IBoosterService;
class IBoosterWindows;
class ICommandsProcessor;
class IEntityMap;
class IProductService;
class TargetBooster;

class EntityBoosterService final : public IEntityBoosterService {
public:
    // Keeps references to its arguments, so they must outlive the service.
    EntityBoosterService(IEntityMap& map, IBoosterService& boosters, engine::Lazy<BoosterAnimationHelper> animations,
                         IBoosterWindows& windows, ICommandsProcessor& commands, IProductService& products,
                         GameState& state)
        : _map(map),
          _boosters(boosters),
          _animations(animations),
          _windows(windows),
          _commands(commands),
          _products(products),
          _state(state) {}

    void UseBooster(engine::Vector2Int cell) override;
    void UseBooster(engine::Vector2Int cell, engine::Vector2Int targetCell) override;

private:
    void ConfirmGeneral(const EntityPtr& entity, const std::shared_ptr<Booster>& booster);
    // May end without using the booster, because it checks the target again.
    void ConfirmOnTarget(const EntityPtr& entity, const std::shared_ptr<TargetBooster>& booster,
                         const EntityPtr& target);
    void PutBack(const EntityPtr& entity);
    // Call it only after the booster has been handed to IBoosterService.
    void UseUp(const EntityPtr& entity);

    IEntityMap& _map;
    IBoosterService& _boosters;
    engine::Lazy<BoosterAnimationHelper> _animations;
    IBoosterWindows& _windows;
    ICommandsProcessor& _commands;
    IProductService& _products;
    GameState& _state;
};

}  // namespace game
