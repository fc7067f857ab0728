/*
 * Declares a system that DoUpdate drives with the time of each frame, against the two time limits
 * in MergeChainSettings. The hold flag and the timer are public, so other code can read and change
 * them between updates. The entity whose chain is shown stays private and lasts across frames.
 */
#pragma once

#include "engine/container/injected.h"
#include "simulation/entities/entity_ptr.h"
#include "simulation/systems/simulation_system.h"

namespace game {

class CommonEntityUIService;
class EntitiesPopupsManager;
class GameState;
class IEntityMap;
class IEventHandler;
class SelectionService;
struct MergeChainSettings;

// Doesn't let a long press count as a tap. A long press on an item shows the item's merge chain.
class HoldSystem final : public FrameTimeSystem<> {
public:
    HoldSystem(GameState& state, const MergeChainSettings& settings, IEventHandler& input, SelectionService& selection,
               IEntityMap& map, CommonEntityUIService& overlays, engine::Lazy<EntitiesPopupsManager> popups)
        : _state(state),
          _settings(settings),
          _input(input),
          _selection(selection),
          _map(map),
          _overlays(overlays),
          _popups(popups) {}

    bool IsHold = false;
    float HoldTimer = 0;

    void DoUpdate(float deltaTime) override;

private:
    void MeasureHold(float deltaTime);
    bool IsCarrying() const;
    EntityPtr FindHeldEntity() const;
    bool CanShowChainForEntity(const GameEntity& entity) const;
    void ShowChain(EntityPtr entity);
    void HideChain();

    GameState& _state;
    const MergeChainSettings& _settings;
    // Input, selection and map arrive as mutable references but are kept const, so through these
    // fields the system can only read them.
    const IEventHandler& _input;
    const SelectionService& _selection;
    const IEntityMap& _map;
    CommonEntityUIService& _overlays;
    // Unlike the other services, this one is held through a lazy wrapper instead of a plain
    // reference.
    engine::Lazy<EntitiesPopupsManager> _popups;
    EntityPtr _holdingEntity;  // the entity whose chain is shown
    bool _isReleased = false;
};

}  // namespace game
