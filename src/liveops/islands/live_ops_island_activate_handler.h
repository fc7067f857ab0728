#pragma once

#include <string>

namespace game {

class GameStateLoader;
class ICommandsProcessor;
class IConfigManager;
class LiveOpsIslandsInventoryService;
class NewsDataProvider;
class ObsoleteEntitiesService;
class OffersDataProvider;
class OffersService;
class QuestsDataProvider;
struct ExpeditionConfig;

// Resets an event island for its next run.
class LiveOpsIslandActivateHandler {
public:
    LiveOpsIslandActivateHandler(OffersService& offers, GameStateLoader& levels, QuestsDataProvider& quests,
                                 OffersDataProvider& offersData, ObsoleteEntitiesService& obsolete,
                                 LiveOpsIslandsInventoryService& inventory, IConfigManager& configs,
                                 ICommandsProcessor& commands, NewsDataProvider& news)
        : _offers(offers),
          _levels(levels),
          _quests(quests),
          _offersData(offersData),
          _obsolete(obsolete),
          _inventory(inventory),
          _configs(configs),
          _commands(commands),
          _news(news) {}

    void Process(const ExpeditionConfig& expedition);
    // Removes only the offers of event islands, which end with the event.
    void RemoveIslandOffers();

private:
    void ForgetQuests(const std::string& levelId);
    void RenewOffers();

    OffersService& _offers;
    GameStateLoader& _levels;
    QuestsDataProvider& _quests;
    OffersDataProvider& _offersData;
    ObsoleteEntitiesService& _obsolete;
    LiveOpsIslandsInventoryService& _inventory;
    const IConfigManager& _configs;
    ICommandsProcessor& _commands;
    NewsDataProvider& _news;
};

}  // namespace game
