/*
 * Builds one row of items for a chain: Init copies a template once per entity id and hands each
 * copy its id, icon, arrow and place, and UpdateItems then lets the copies show their exploration
 * state for the current level. A click on a copy's reward is raised again as this object's own
 * event. Construct must come first, since both methods use the pointers it stores.
 */
#include "liveops/framework/ui/items_book/event_chain_view_model.h"

#include "engine/scene/define_component.h"
#include "features/progression/items_book/ui/chain_item_view_model.h"
#include "save/config/world/chain_configs.h"
#include "save/sections/map_level_data_provider.h"
#include "ui/view_models/icon_path.h"

DEFINE_COMPONENT(game::EventChainViewModel)

namespace game {

using namespace engine;

void EventChainViewModel::Construct(IConfigManager& configs, MapLevelDataProvider& mapLevel, ItemBookService& book,
                                    Container& container) {
    _configs = &configs;
    _mapLevel = &mapLevel;
    _book = &book;
    _container = &container;
}

void EventChainViewModel::Init(const EntityChainConfig& chain, bool highlightLast) {
    Clear();
    Title = chain.Name;
    // Counts the entities after the current one: in a chain of three, the items get 2, 1 and 0.
    auto following = static_cast<int>(chain.Entities.size());
    for (const std::string& id : chain.Entities) {
        --following;
        auto& item =
            _chainItemTemplate->CopyAs<ChainItemViewModel>({.Parent = _itemsRoot.Get(), .Injector = _container});
        _chainItems.emplace_back(&item);
        item.IsActive = true;
        item.IsLastInChain = highlightLast && following == 0;
        item.ID = id;
        item.Icon = IconPathOf(*_configs, id);
        item.IsWithValue = true;
        item.Value = id;
        item.ItemIndex = following;
        item.HasNextItem = following > 0;
        // The arrow that leads to the last item has its own icon.
        item.SetNextItemArrowIcon(following == 1 ? *IconBeforeLastItem : *IconBetweenItems);
        item.RewardClicked.Add(*this, [this](BaseChainItemViewModel& clicked) { ItemRewardClicked(clicked); });
    }
}

void EventChainViewModel::UpdateItems() {
    for (const auto& item : _chainItems) item->ShowExploration(*_book, _mapLevel->Data->LevelId);
}

void EventChainViewModel::Clear() {
    _itemsRoot->DestroyChildren();
    _chainItems.clear();
}

}  // namespace game
