/*
 * Fills the page about the selected island and sends the player there. SetExpedition copies a
 * card's values into bound properties and rebuilds the chain; OnUpdate then keeps the timer
 * current, and reinitialises the book when an event shown as active has closed. Construct has to
 * come first, since both use the injected services. A separate status label picks its colours and
 * text by state.
 */
#include "liveops/islands/ui/book/expeditions_book_info_view_model.h"

#include <algorithm>

#include "engine/binding/define_bound.h"
#include "engine/log/log.h"
#include "engine/scene/define_component.h"
#include "liveops/islands/live_ops_islands_service.h"
#include "liveops/islands/ui/book/expeditions_book_view_model.h"
#include "map/levels/i_map_loading_queue_service.h"
#include "save/config/i_config_manager.h"
#include "save/config/liveops/island_configs.h"
#include "save/config/world/chain_configs.h"
#include "save/sections/expeditions_data.h"
#include "ui/view_models/icon_path.h"

DEFINE_VIEW_MODEL(game::ExpeditionsBookChainItemViewModel)
DEFINE_RECORD(game::ExpeditionsBookStatusViewModel::ExpeditionsBookStatusViewData)
DEFINE_COMPONENT(game::ExpeditionsBookStatusViewModel)
DEFINE_COMPONENT(game::ExpeditionsBookInfoViewModel)

namespace game {

using namespace engine;

void ExpeditionsBookStatusViewModel::SetState(ExpeditionsBookItemState state) {
    // exchange stores the new state and returns the old one, so a repeat ends here without a
    // notification. A state with no entry in _viewData keeps the former colours and label, yet the
    // change of State is still announced.
    if (std::exchange(_state, state) == state) return;
    auto look = std::ranges::find(_viewData, state, &ExpeditionsBookStatusViewData::State);
    if (look != _viewData.end()) {
        BackgroundColor = look->BackgroundColor;
        LabelColor = look->LabelColor;
        Label = look->Label;
    }
    OnPropertyChanged("State");
}

void ExpeditionsBookInfoViewModel::Construct(IMapLoadingQueueService& travel, IConfigManager& configs,
                                             LiveOpsIslandsService& islands, ExpeditionsDataProvider& expeditions) {
    _travel = &travel;
    _configs = &configs;
    _islands = &islands;
    _expeditions = &expeditions;
}

// The card must have an ExpeditionConfig. If its live op has no processor, the page stays as it
// was.
void ExpeditionsBookInfoViewModel::SetExpedition(const ExpeditionsBookItemViewModel& card) {
    if (card.LiveOpsConfig) {
        if (!_islands->TryGetProcessor(card.LiveOpsConfig->Id))
            return LogError("Processor not found with id " + card.LiveOpsConfig->Id);
        _liveOpId = card.LiveOpsConfig->Id;
    }
    ExpeditionConfig = card.ExpeditionConfig;
    BackgroundIcon = ExpeditionConfig->BackgroundIconPath;
    FinalRewardIcon = ExpeditionConfig->FinalRewardIconPath;
    Name = ExpeditionConfig->Name;
    Description = ExpeditionConfig->Description;
    State = card.State;
    IsSoon = card.State == ExpeditionsBookItemState::Soon;
    IsActive = card.State == ExpeditionsBookItemState::Active;
    IsCompleted = *card.IsCompleted;
    HasExpedition = true;
    UpdateChain();
    // Run at once, so that the timer needn't wait for the next update. It comes last because it
    // reads IsActive and may reinitialise the book.
    OnUpdate();
}

void ExpeditionsBookInfoViewModel::Clear() {
    ExpeditionConfig = nullptr;
    HasExpedition = false;
}

void ExpeditionsBookInfoViewModel::UpdateChain() {
    const ExpeditionData* record = _expeditions->Data->Find(ExpeditionConfig->Id);
    Chain.Clear();
    // Items follow the order of the chain. For a chain a, b, c with just a in ExploredMainEntities
    // the flags are true, false, false; with no record they are all false.
    for (const std::string& id : _configs->Get<EntityChainConfig>(ExpeditionConfig->MainChainID)->Entities) {
        ExpeditionsBookChainItemViewModel& item = Chain.Add();
        item.EntityID = id;
        item.Icon = IconPathOf(*_configs, id);
        item.IsExplored = record && std::ranges::count(record->ExploredMainEntities, id) > 0;
    }
}

void ExpeditionsBookInfoViewModel::OnUpdate() {
    const LiveOpsIslandProcessor* island = _islands->TryGetProcessor(_liveOpId);
    if (!island) return;
    // The event has ended while the book was open, and nobody can travel there any more.
    if (IsActive && !island->IsOpen()) return _popup->Init(_changeMapLevelPopup, ExpeditionConfig->Id);
    Timer = island->TimeLeft();
}

void ExpeditionsBookInfoViewModel::OnTravelButtonClicked() {
    // A click is ignored while the book is closing, so the level isn't loaded twice.
    if (_popup->IsClosing || !ExpeditionConfig) return;
    _popup->Close();
    _travel->Load(ExpeditionConfig->LevelId).Forget();
    // The book may have been opened without a travel window.
    if (_changeMapLevelPopup) _changeMapLevelPopup->Close();
}

}  // namespace game
