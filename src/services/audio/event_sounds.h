#pragma once

#include <string_view>

#include "engine/container/injected.h"
#include "framework/disposables/disposable_collection.h"
#include "simulation/entities/entity_ptr.h"

namespace game {

class AudioService;
class EntityChainService;
class IEventRouter;
class ILiveOpsIslandsService;
class MapLevelDataProvider;

// Decides which game event plays which sound, and which music a map has.
class EventSounds {
public:
    EventSounds(IEventRouter& events, AudioService& audio, MapLevelDataProvider& mapLevel,
                ILiveOpsIslandsService& islands, engine::Lazy<EntityChainService> chains);

private:
    // Plays the sound whose name the function returns. With an empty name it plays nothing.
    template <class Event, class Choose>
    void Choosing(Choose choose);
    // If a window is given, only while that is open.
    template <class Event>
    void Always(std::string_view sound, std::string_view window = {});

    void PlayMerge(const Entities& created);
    void ListenToTheBoard();
    void ListenToFeatures();

    IEventRouter& _events;
    AudioService& _audio;
    MapLevelDataProvider& _mapLevel;
    ILiveOpsIslandsService& _islands;
    engine::Lazy<EntityChainService> _chains;
    bool _comeFromChest = false;  // the next entities come from a chest
    DisposableCollection _subscriptions;
};

}  // namespace game
