#include "liveops/islands/ui/book/expeditions_book_items_view_model.h"

#include <algorithm>

#include "engine/scene/define_component.h"
#include "liveops/islands/ui/book/expeditions_book_animator.h"
#include "liveops/islands/ui/book/expeditions_book_info_view_model.h"
#include "liveops/islands/ui/book/expeditions_book_item_view_model.h"
#include "liveops/islands/ui/book/expeditions_book_view_model.h"
#include "liveops/islands/ui/island_color_settings.h"
#include "save/config/i_config_manager.h"
#include "save/config/liveops/island_configs.h"
#include "save/sections/expeditions_data.h"
#include "save/sections/live_ops_data.h"
#include "simulation/time/i_time_service.h"
#include "ui/entity/ui_view_factory.h"
#include "ui/hud/game_ui_view_model.h"
#include "ui/hud/toasts/game_ui_info_bubbles_manager.h"

DEFINE_COMPONENT(game::ExpeditionsBookItemsViewModel)

namespace game {

using namespace engine;

namespace {

constexpr size_t kFewestCards = 6;

}  // namespace

void ExpeditionsBookItemsViewModel::Construct(IConfigManager& configs, GameUIViewModel& gameUI, UIViewFactory& factory,
                                              ExpeditionsDataProvider& expeditions, LiveOpsDataProvider& liveOps,
                                              const LiveOpsIslandColorMapLevelSettings& settings, ITimeService& time) {
    _time = &time;
    _configs = &configs;
    _gameUI = &gameUI;
    _factory = &factory;
    _expeditions = &expeditions;
    _liveOps = &liveOps;
    _settings = &settings;
}

void ExpeditionsBookItemsViewModel::Init(ExpeditionsBookViewModel& book, const std::string& selectedExpeditionId) {
    _book = book;
    _selectedItem = nullptr;
    for (const auto& card : std::exchange(_items, {})) card->Owner().Destroy();
    SpawnIslands();
    SpawnEmptyItems();

    auto wanted = std::ranges::find_if(_items, [&selectedExpeditionId](const auto& card) {
        return card->ExpeditionConfig && card->ExpeditionConfig->Id == selectedExpeditionId;
    });
    ExpeditionsBookItemViewModel& selected = wanted == _items.end() ? *_items.front() : **wanted;
    if (!selected.ExpeditionConfig) return _infoViewModel->Clear();
    Select(selected);
    selected.Animator().SetSelected();
}

void ExpeditionsBookItemsViewModel::SpawnIslands() {
    std::shared_ptr<IslandData> running, next;
    std::vector<std::shared_ptr<IslandData>> islands = _liveOps->EventsOf<IslandData>();
    auto isOpen = [now = _time->Current()](const auto& island) { return island->IsOpenAt(now); };
    if (auto open = std::ranges::find_if(islands, isOpen); open != islands.end()) {
        running = *open;
        islands.erase(open);
    }
    auto soonest = std::ranges::min_element(islands, {}, [](const auto& island) { return island->ExpirationTime; });
    if (soonest != islands.end()) next = *soonest;

    auto expeditionOf = [this](const std::shared_ptr<IslandData>& event) {
        const auto* config = event ? _configs->Get<LiveOpsIslandConfig>(event->ID) : nullptr;
        return config ? config->ExpeditionID : std::string();
    };
    const std::string runningId = expeditionOf(running), nextId = expeditionOf(next);
    if (running) SpawnItem(_activeCard, running.get(), runningId);
    if (next) SpawnItem(_soonCard, next.get(), nextId);
    for (const ExpeditionData& record : _expeditions->Data->Expeditions) {
        if (record.WasPlayed && record.ID != runningId && record.ID != nextId)
            SpawnItem(_passedCard, nullptr, record.ID);
    }
}

void ExpeditionsBookItemsViewModel::SpawnItem(const TemplateRef& source, const BaseLiveOpsData* event,
                                              std::string expeditionId) {
    const auto* expedition = _configs->Get<ExpeditionConfig>(expeditionId);
    const ExpeditionData* record = _expeditions->Data->Find(expeditionId);
    if (!expedition || !record) return;
    auto& card = _factory->Create<ExpeditionsBookItemViewModel>(source, *_content);
    const auto* liveOp = event ? _configs->Get<LiveOpsIslandConfig>(event->ID) : nullptr;
    card.Init(expedition, liveOp, [this](ExpeditionsBookItemViewModel& clicked) { OnItemClick(clicked); });
    card.IsCompleted = record->IsCompleted;
    _items.emplace_back(card);
}

// Adds at least two, and so many that the number of cards is even.
void ExpeditionsBookItemsViewModel::SpawnEmptyItems() {
    const size_t count = _items.size();
    const size_t all = std::max(count + (count % 2 == 0 ? 2 : 3), kFewestCards);
    while (_items.size() < all) {
        auto& card = _factory->Create<ExpeditionsBookItemViewModel>(_emptyCard, *_content);
        card.Init(nullptr, nullptr, [this](ExpeditionsBookItemViewModel& clicked) { OnItemClick(clicked); });
        _items.emplace_back(card);
    }
}

void ExpeditionsBookItemsViewModel::OnItemClick(ExpeditionsBookItemViewModel& card) {
    if (_book->IsClosing || card.State == ExpeditionsBookItemState::None) return;
    if (card.State == ExpeditionsBookItemState::Empty)
        return _gameUI->InfoBubblesManager().ShowNewExpeditionComingSoonBubble();
    Ref<ExpeditionsBookItemViewModel> previous = _selectedItem;
    Select(card);
    if (previous) _expeditionsBookAnimator->SelectItem(*previous, card);
}

void ExpeditionsBookItemsViewModel::Select(ExpeditionsBookItemViewModel& card) {
    _infoViewModel->SetExpedition(card);
    if (_selectedItem) _selectedItem->IsSelected = false;
    card.IsSelected = true;
    _selectedItem = card;
    if (const auto* look = _settings->Find(card.ExpeditionConfig->LevelId)) _book->Decorations().Init(*look);
}

}  // namespace game
