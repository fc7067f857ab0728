#pragma once

#include <string_view>

#include "framework/disposables/disposable_collection.h"

namespace game {

class AudioService;
class IEventRouter;
class ILiveOpsIslandsService;
class MapLevelDataProvider;

// Which game event makes which sound, and which island has which music.
class EventSounds {
public:
    EventSounds(IEventRouter& events, AudioService& audio, MapLevelDataProvider& mapLevel,
                ILiveOpsIslandsService& islands);

private:
    // Plays the sound whose name the function gives for the payload; nothing for an empty name.
    template <class Event, class Choose>
    void Choosing(Choose choose);
    // With a window: only while that is open.
    template <class Event>
    void Always(std::string_view sound, std::string_view window = {});

    void ListenToTheBoard();
    void ListenToFeatures();

    IEventRouter& _events;
    AudioService& _audio;
    MapLevelDataProvider& _mapLevel;
    ILiveOpsIslandsService& _islands;
    DisposableCollection _subscriptions;
};

}  // namespace game
