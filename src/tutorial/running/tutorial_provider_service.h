#pragma once

#include "framework/disposables/disposable_collection.h"
#include "liveops/framework/live_ops_initializer.h"

namespace game {

class IEventRouter;
class ILiveOpsIslandsService;
class MapLevelService;
class PlayerDataProvider;
class TutorialCatalogue;
class TutorialService;

// Gives the tutorial service the settings of the loaded map, and those of the event island.
class TutorialProviderService final : public IStartedWithLiveOps {
public:
    TutorialProviderService(const TutorialCatalogue& catalogue, TutorialService& tutorials, PlayerDataProvider& player,
                            MapLevelService& mapLevels, ILiveOpsIslandsService& islands, IEventRouter& events);

    // At each load of a map, and again when the saved events are back. Both throw when the map or the island has no
    // settings.
    void Initialize() override;
    void UpdateGroupSettings();
    void Release();

    bool IsCoreTutorialEnabled() const;

private:
    bool IsOnEventIsland() const;

    const TutorialCatalogue& _catalogue;
    TutorialService& _tutorials;
    PlayerDataProvider& _player;
    MapLevelService& _mapLevels;
    ILiveOpsIslandsService& _islands;
    DisposableCollection _subscriptions;
};

}  // namespace game
