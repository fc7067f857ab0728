#pragma once

#include "engine/container/injected.h"
#include "engine/math/vector.h"
#include "engine/tasks/task.h"
#include "services/analytics/game/analytics_values.h"
#include "simulation/entities/entity_ptr.h"

namespace game {

class AnalyticsService;
class GameState;
class GameUIViewModel;
class ICommandsProcessor;
class IConfigManager;
class IEventProvider;
class IUniversalMergeConfirmation;
class MergeService;

// Merges the group on which a drag has ended. If a universal item is part of it, the player is asked first.
class MergeActions {
public:
    MergeActions(GameState& state, ICommandsProcessor& commands, MergeService& rule, IConfigManager& configs,
                 IEventProvider& events, AnalyticsService& analytics, IUniversalMergeConfirmation& confirmation,
                 engine::Lazy<GameUIViewModel> hud)
        : _state(state),
          _commands(commands),
          _rule(rule),
          _configs(configs),
          _events(events),
          _analytics(analytics),
          _confirmation(confirmation),
          _hud(hud) {}

    engine::Task<> PerformMerge(int x, int y);

private:
    // A copy, because the game state forgets the group when the drag ends.
    struct Merge {
        Entities Group;
        EntityPtr Dragged;
        engine::Vector2Int Cell;
    };

    // False when there was no room for the results.
    engine::Task<bool> TryMerge(Merge merge);
    engine::Task<> PutBack(Merge merge);
    void AskAboutUniversal(const Merge& merge);
    engine::Task<> ConfirmUniversal(Merge merge);

    GameState& _state;
    ICommandsProcessor& _commands;
    MergeService& _rule;
    IConfigManager& _configs;
    IEventProvider& _events;
    AnalyticsService& _analytics;
    IUniversalMergeConfirmation& _confirmation;
    engine::Lazy<GameUIViewModel> _hud;
};

}  // namespace game
