#pragma once

namespace game {

class AnalyticsService;
class AudioService;
class EntityChainService;
class FloatingGiftView;
class FloatingViews;
class IConfigManager;
class IEntityController;
class IEntityMap;
class IEventProvider;
class ProducingHelper;
struct FloatingGiftsByLevelConfig;
struct FloatingGiftsSettings;

// Lets a gift rise, and turns a tapped one into an item.
class FloatingGiftHandler final {
public:
    FloatingGiftHandler(const FloatingGiftsSettings& settings, FloatingViews& views, IEntityMap& map,
                        IEntityController& controller, EntityChainService& chains, IEventProvider& events,
                        AudioService& audio, AnalyticsService& analytics, ProducingHelper& production,
                        const IConfigManager& configs)
        : _settings(settings),
          _views(views),
          _map(map),
          _controller(controller),
          _chains(chains),
          _events(events),
          _audio(audio),
          _analytics(analytics),
          _production(production),
          _configs(configs) {}

    void SpawnGift(const FloatingGiftsByLevelConfig& row);
    // On a full board the gift floats on.
    void CreateResource(FloatingGiftView& view);

private:
    const FloatingGiftsSettings& _settings;
    FloatingViews& _views;
    IEntityMap& _map;
    IEntityController& _controller;
    EntityChainService& _chains;
    IEventProvider& _events;
    AudioService& _audio;
    AnalyticsService& _analytics;
    ProducingHelper& _production;
    const IConfigManager& _configs;
};

}  // namespace game
