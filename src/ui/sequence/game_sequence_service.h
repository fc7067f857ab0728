#pragma once

#include <deque>
#include <vector>

#include "engine/container/injected.h"
#include "engine/time/date_time.h"
#include "framework/disposables/disposable_collection.h"
#include "ui/sequence/announcements.h"
#include "ui/sequence/i_game_sequence_service.h"

namespace game {

class Arrivals;
class GameState;
class IApplicationState;
class ILoadingScreen;
class IRewardsPopupHelper;
class ITutorialService;
class PlayerPace;
class UILayerService;

class GameSequenceService final : public IGameSequenceService {
public:
    GameSequenceService(IApplicationState& application, ITutorialService& tutorial, IRewardsPopupHelper& rewardsPopups,
                        const GameState& state, const UILayerService& windows, const Arrivals& arrivals,
                        const PlayerPace& player, engine::Lazy<ILoadingScreen> travel, IEventRouter& events);

    const SequenceQueue& AdditionalQueue() const override { return _additionalQueue; }
    const SequenceQueue& AutoQueue() const override { return _autoQueue; }
    const game::Announcements& Announcements() const override { return _announcements; }
    std::span<const GameActionPtr> CurrentInputActions() const override { return _currentInputActions; }
    bool ContainsWindow(const WindowType& windowType) const override;
    bool IsPlayerBusy() const override;

    void Schedule(GameActionPtr action) override;
    void Update() override;
    void PushToAdditionalQueue(std::span<const int> priorities) override;
    void Clear() override;

private:
    // False below the travel screen, where nobody would see a window.
    bool IsPlayerLooking() const;
    void NoticeReturn();
    void PlayNextInput();
    // A main tutorial holds the auto queue, but only after that was empty once.
    bool IsHeldByTutorial() const;
    // Whether an action is waiting, and only the player's moves may hold it back.
    bool IsAutoDue() const;
    bool IsPlayerElsewhere() const;

    IApplicationState& _application;
    ITutorialService& _tutorial;
    IRewardsPopupHelper& _rewardsPopups;
    const GameState& _state;
    const UILayerService& _windows;
    const Arrivals& _arrivals;
    const PlayerPace& _player;
    engine::Lazy<ILoadingScreen> _travel;

    std::deque<GameActionPtr> _inputQueue;
    std::vector<GameActionPtr> _currentInputActions;
    SequenceQueue _additionalQueue;
    SequenceQueue _autoQueue;
    game::Announcements _announcements;
    int _openWindows = 0;  // at the last tick
    engine::DateTime _lastTick;
    double _waitsSince = 0;  // since when the next action waits for a pause
    DisposableCollection _subscriptions;
};

}  // namespace game
