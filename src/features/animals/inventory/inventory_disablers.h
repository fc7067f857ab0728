#pragma once

#include "engine/events/event.h"
#include "framework/disposables/disposable_collection.h"

namespace game {

class GameState;
class ICommandsProcessor;
class IEventRouter;
class MapLevelDataProvider;
class MapLevelService;
class TutorialDataProvider;
class TutorialService;
class ZooInventoryDataProvider;

// A reason for which the zoo's inventory is closed.
class IZooInventoryDisabler {
public:
    virtual ~IZooInventoryDisabler() = default;

    virtual bool IsLocked() const = 0;
};

// The inventory opens when the player first has two lambs: one lives in the aviary, and the other has no place.
class AnimalCreateInventoryDisabler final : public IZooInventoryDisabler {
public:
    AnimalCreateInventoryDisabler(const GameState& state, const ZooInventoryDataProvider& inventory,
                                  const MapLevelDataProvider& mapLevel, ICommandsProcessor& commands,
                                  IEventRouter& events)
        : _state(state), _inventory(inventory), _mapLevel(mapLevel), _commands(commands), _events(events) {
        Subscribe();
    }

    engine::Event<> StateChanged;

    bool IsLocked() const override;

private:
    void Subscribe();
    void UpdateState();

    const GameState& _state;
    const ZooInventoryDataProvider& _inventory;
    const MapLevelDataProvider& _mapLevel;
    ICommandsProcessor& _commands;
    IEventRouter& _events;
    DisposableCollection _subscriptions;
};

// Until all tutorials of the zoo are finished. The game doesn't bind it.
class TutorialInventoryDisabler final : public IZooInventoryDisabler {
public:
    TutorialInventoryDisabler(const MapLevelService& mapLevels, const TutorialService& tutorials,
                              const TutorialDataProvider& progress, IEventRouter& events)
        : _mapLevels(mapLevels), _tutorials(tutorials), _progress(progress), _events(events) {
        Subscribe();
    }

    engine::Event<> StateChanged;

    bool IsLocked() const override { return _isLocked; }

private:
    void Subscribe();
    void UpdateState();

    const MapLevelService& _mapLevels;
    const TutorialService& _tutorials;
    const TutorialDataProvider& _progress;
    IEventRouter& _events;
    bool _isLocked = false;
    DisposableCollection _subscriptions;
};

}  // namespace game
