#include "liveops/islands/live_ops_island_activate_handler.h"

#include <vector>

#include "economy/commands/currency_commands.h"
#include "framework/commands/i_commands_processor.h"
#include "liveops/framework/obsolete/obsolete_entities_service.h"
#include "liveops/islands/expeditions/expedition_commands.h"
#include "liveops/islands/inventory/live_ops_islands_inventory_service.h"
#include "offers/machine/offers_service.h"
#include "offers/processors/base_offer_processor.h"
#include "save/config/i_config_manager.h"
#include "save/config/liveops/island_configs.h"
#include "save/config/world/quest_configs.h"
#include "save/game_state/game_state_loader.h"
#include "save/sections/news_data.h"
#include "save/sections/offers_data.h"
#include "save/sections/quests_data.h"

namespace game {

using namespace engine;

namespace {

bool IsForIslandsOnly(const BaseOfferProcessor& offer) {
    return offer.Config().IslandIds == std::vector{MapLevelType::LiveOpsIsland};
}

bool IsOver(OfferStatus status) { return status >= OfferStatus::Rewards && status <= OfferStatus::WaitingLastShow; }

}  // namespace

void LiveOpsIslandActivateHandler::Process(const ExpeditionConfig& expedition) {
    _levels.ClearLevelData(expedition.LevelId);
    _inventory.Clear();
    _commands.Execute(ResetStartingCurrenciesCommand{expedition.LevelId}).Forget();
    _commands.Execute(StartLiveOpsIslandTutorialCommand{}).Forget();
    _obsolete.RemoveChainFromObsoleteList(expedition.MainChainID);
    ForgetQuests(expedition.LevelId);
    if (_news.Data) _news.Data->ForgetMap(expedition.LevelId);
    RenewOffers();
}

void LiveOpsIslandActivateHandler::ForgetQuests(const std::string& levelId) {
    auto isOfLevel = [this, &levelId](const std::string& id) {
        const auto* quest = _configs.Get<ProgressQuestConfig>(id);
        return quest && quest->LevelId == levelId;
    };
    ProgressQuestData& quests = _quests.Data->ProgressData;
    std::erase_if(quests.FinishedQuestIDs, isOfLevel);
    std::erase_if(quests.ActiveQuests, [&isOfLevel](const auto& quest) { return isOfLevel(quest->ID); });
}

void LiveOpsIslandActivateHandler::RenewOffers() {
    const auto records = _offersData.Data->ActiveOffers;  // processing the offers changes the list
    for (const auto& record : records) {
        const BaseOfferProcessor* offer = _offers.TryGetProcessor(record->ID);
        if (!offer || !IsForIslandsOnly(*offer) || !IsOver(record->Status) || !offer->Config().RepeatingByTrigger)
            continue;
        record->Status = OfferStatus::AwaitingTrigger;
        record->FirstLaunchTime = DateTime::Least();
        _offers.ProcessOffers(OfferProcessMode::Default);
    }
}

void LiveOpsIslandActivateHandler::RemoveIslandOffers() {
    std::vector<std::string> ids;
    for (const auto& record : _offersData.Data->ActiveOffers) {
        const BaseOfferProcessor* offer = _offers.TryGetProcessor(record->ID);
        if (offer && IsForIslandsOnly(*offer)) ids.push_back(record->ID);
    }
    _offers.RemoveOffers(ids);
}

}  // namespace game
