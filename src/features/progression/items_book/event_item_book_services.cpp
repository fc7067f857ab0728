/*
 * Links events to merge chains of the items book. Each service builds a map from live ops id to
 * chains in LoadConfigs, and the lookups read that map, so they find nothing before it has run.
 * Finds themselves live in the shared ItemBookService, which is asked about rewards and told to
 * forget chains.
 */
#include "features/progression/items_book/event_item_book_services.h"

#include <algorithm>

#include "engine/log/log.h"
#include "liveops/framework/base_live_ops_processor.h"
#include "liveops/framework/i_live_opses_service.h"
#include "save/config/i_config_manager.h"
#include "save/config/liveops/island_configs.h"
#include "save/config/liveops/main_event_configs.h"
#include "save/config/world/chain_configs.h"

namespace game {

using namespace engine;

namespace {

// Ids without a chain config are skipped, so the result can be shorter than the list of ids but
// never holds null.
ChainConfigList ChainsNamed(const std::vector<std::string>& ids, const IConfigManager& configs) {
    ChainConfigList chains;
    for (const std::string& id : ids) {
        if (const auto* chain = configs.Get<EntityChainConfig>(id)) chains.push_back(chain);
    }
    return chains;
}

// A book alone is not enough: the live ops service must also have a processor for the id,
// otherwise the result is null. The pointer leads into the map and is not the caller's to keep or
// free.
const ChainConfigList* BookOf(std::string_view liveOpsId, const EventBooks& books, const ILiveOpsesService& liveOps) {
    auto found = books.find(liveOpsId);
    return found != books.end() && liveOps.TryGetProcessor(liveOpsId) ? &found->second : nullptr;
}

}  // namespace

// An event whose book config is missing gets no entry. Since try_emplace leaves existing entries
// alone, calling this again does not refresh them.
void MainLiveOpsItemBookService::LoadConfigs() {
    for (const MainLiveOpsConfig* event : _configs.Get<MainLiveOpsConfig>()) {
        if (const auto* book = _configs.Get<MainLiveOpsItemsBookConfig>(event->ItemBookConfigId))
            _bookChains.try_emplace(event->Id, ChainsNamed(book->Chains, _configs));
    }
}

// If several popups list the event, the first in config order wins.
const ItemBookPopupConfig* MainLiveOpsItemBookService::GetPopupConfig(std::string_view liveOpsId) const {
    for (const ItemBookPopupConfig* popup : _configs.Get<ItemBookPopupConfig>()) {
        if (std::ranges::count(popup->LiveOpsIds, liveOpsId) > 0) return popup;
    }
    return nullptr;
}

const ChainConfigList* MainLiveOpsItemBookService::TryGetBookChains(std::string_view liveOpsId) const {
    return BookOf(liveOpsId, _bookChains, *_liveOps);
}

// An event without available chains logs an error and counts as having no reward.
bool MainLiveOpsItemBookService::HasRewardForExploration(std::string_view liveOpsId) const {
    const ChainConfigList* chains = TryGetBookChains(liveOpsId);
    if (!chains) LogError("Can't get entity chains");
    return chains && _book.HasUncollectedReward(*chains);
}

void MainLiveOpsItemBookService::ClearLiveOpsChain(std::string_view chainId) {
    if (const auto* chain = _configs.Get<EntityChainConfig>(chainId)) _book.Forget(*chain);
}

// Main chains are gathered without duplicates, as several expeditions may share one. An island
// then reaches its book in steps: island to expedition, expedition to map level, level to the book
// with the same LevelId. If two books share that level, the first one's chains stay.
void LiveOpsIslandsItemBookService::LoadConfigs() {
    for (const ExpeditionConfig* expedition : _configs.Get<ExpeditionConfig>()) {
        const auto* chain = _configs.Get<EntityChainConfig>(expedition->MainChainID);
        if (chain && std::ranges::count(_mainChains, chain) == 0) _mainChains.push_back(chain);
    }
    for (const LiveOpsIslandConfig* island : _configs.Get<LiveOpsIslandConfig>()) {
        const auto* expedition = _configs.Get<ExpeditionConfig>(island->ExpeditionID);
        if (!expedition) continue;
        for (const ItemsBookConfig* book : _configs.Get<ItemsBookConfig>()) {
            if (book->LevelId == expedition->LevelId)
                _bookChains.try_emplace(island->Id, ChainsNamed(book->Chains, _configs));
        }
    }
}

const ChainConfigList* LiveOpsIslandsItemBookService::TryGetBookChains(std::string_view liveOpsId) const {
    return BookOf(liveOpsId, _bookChains, *_liveOps);
}

// Main chains are cleared separately because a book need not list them.
void LiveOpsIslandsItemBookService::ClearLiveOpsChain() {
    for (const auto& [id, chains] : _bookChains) {
        for (const EntityChainConfig* chain : chains) _book.Forget(*chain);
    }
    for (const EntityChainConfig* chain : _mainChains) _book.Forget(*chain);
}

}  // namespace game
