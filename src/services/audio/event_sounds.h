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

// Which game event makes which sound, and which island has which music.
class EventSounds {
public:
    EventSounds(IEventRouter& events, AudioService& audio, MapLevelDataProvider& mapLevel,
                ILiveOpsIslandsService& islands, engine::Lazy<EntityChainService> chains);

private:
    // Plays the sound whose name the function gives for the payload; nothing for an empty name.
    template <class Event, class Choose>
    void Choosing(Choose choose);
    // With a window: only while that is open.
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
    bool _comeFromChest = false;  // the next entities
    DisposableCollection _subscriptions;
};

}  // namespace game
