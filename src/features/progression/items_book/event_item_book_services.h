#pragma once

#include <map>
#include <string>

#include "features/progression/items_book/item_book_service.h"
#include "liveops/events/i_main_live_ops_item_book_service.h"
#include "save/config/i_config_requester.h"

namespace game {

class ILiveOpsesService;

// The books of events, by the ids of their live ops. When an event ends, the player's finds in its book are forgotten.
using EventBooks = std::map<std::string, ChainConfigList, std::less<>>;

class MainLiveOpsItemBookService final : public IMainLiveOpsItemBookService, public IConfigRequester {
public:
    MainLiveOpsItemBookService(IConfigManager& configs, ItemBookService& book, engine::Lazy<ILiveOpsesService> liveOps)
        : _configs(configs), _book(book), _liveOps(liveOps) {}

    void LoadConfigs() override;
    const ItemBookPopupConfig* GetPopupConfig(std::string_view liveOpsId) const override;
    const ChainConfigList* TryGetBookChains(std::string_view liveOpsId) const override;
    bool HasRewardForExploration(std::string_view liveOpsId) const override;
    void ClearLiveOpsChain(std::string_view chainId);

private:
    const IConfigManager& _configs;
    ItemBookService& _book;
    engine::Lazy<ILiveOpsesService> _liveOps;
    EventBooks _bookChains;
};

// The book of an event island is the one that belongs to its map.
class LiveOpsIslandsItemBookService final : public IConfigRequester {
public:
    LiveOpsIslandsItemBookService(IConfigManager& configs, ItemBookService& book,
                                  engine::Lazy<ILiveOpsesService> liveOps)
        : _configs(configs), _book(book), _liveOps(liveOps) {}

    void LoadConfigs() override;
    // Null for an event that has no book, or has never been activated.
    const ChainConfigList* TryGetBookChains(std::string_view liveOpsId) const;
    // Forgets the finds of all islands, whichever has ended.
    void ClearLiveOpsChain();

private:
    const IConfigManager& _configs;
    ItemBookService& _book;
    engine::Lazy<ILiveOpsesService> _liveOps;
    EventBooks _bookChains;
    ChainConfigList _mainChains;
};

}  // namespace game
