#pragma once

#include <vector>

#include "board/removing/commands/restore_entity_command.h"
#include "board/removing/i_removing_mode_controller.h"
#include "board/removing/removable_entities.h"
#include "board/tools/i_removable_entities.h"
#include "engine/math/vector.h"
#include "simulation/systems/simulation_system.h"

namespace game {

class AnalyticsService;
class ICommandsProcessor;
class IEventHandler;
class IEventProvider;
class RemovingModeLook;
class SelectionService;

// While the mode is on, it takes every tap, and keeps the removed items until the mode ends.
class RemovingModeSystem final : public FrameTimeSystem<7>, public IRemovingModeController, public IRemovableEntities {
public:
    RemovingModeSystem(GameState& state, IEntityMap& map, IEventHandler& input, SelectionService& selection,
                       RemovableEntities& removable, RemovingModeLook& look, ICommandsProcessor& commands,
                       IEventProvider& events, AnalyticsService& analytics)
        : _state(state),
          _map(map),
          _input(input),
          _selection(selection),
          _removable(removable),
          _look(look),
          _commands(commands),
          _events(events),
          _analytics(analytics) {}

    void DoUpdate(float) override;

    bool IsRemovingModeActive() const override { return _isActive; }
    bool IsCancelAllowed() const override { return !_removedEntities.empty(); }
    bool CanRemoveAnything() const override;
    void EnableRemovingMode() override;
    void DisableRemovingMode() override;
    void CancelRemove() override;

    std::vector<std::string> GetRemovableEntitiesIds() override;
    void SetDebugRemoveAll(bool isOn) override { _debugRemoveOn = isOn; }
    void ShowRemoveNotAllowed(engine::Vector2Int cell);

private:
    EntityIds FindRemovableIds() const;
    // Finds out anew what can be removed: the last item of a kind must stay if something still needs it.
    void LookAgain();
    void Remove(const EntityPtr& entity);

    GameState& _state;
    const IEntityMap& _map;
    const IEventHandler& _input;
    const SelectionService& _selection;
    const RemovableEntities& _removable;
    RemovingModeLook& _look;
    ICommandsProcessor& _commands;
    IEventProvider& _events;
    AnalyticsService& _analytics;

    bool _isActive = false;
    bool _beganFull = false;  // the board was full, so the rule for a full board applies until the mode ends
    bool _debugRemoveOn = false;
    EntityIds _removableEntitiesIds;
    std::vector<RestoreEntityCommand> _removedEntities;  // the last one is on top
};

}  // namespace game
