/*
 * Begin chooses at most one kind of highlight from the dragged entity, keeps it in _lit and
 * switches it on. End switches off whatever _lit names, so it needs no entity.
 */
#include "board/moving/drag_highlights.h"

#include "board/chains/entity_chain_service.h"
#include "features/buildings/i_house_view_visual.h"
#include "features/buildings/i_product_service.h"
#include "features/buildings/workers/worker_service.h"
#include "save/config/world/chain_configs.h"
#include "simulation/boosters/booster_kinds.h"
#include "simulation/components/item_components.h"
#include "simulation/entities/game_entity.h"
#include "simulation/game_state.h"
#include "simulation/views/entity_view_visual.h"
#include "simulation/views/game_entity_view.h"

namespace game {

using namespace engine;

namespace {

bool IsCooldownBooster(const GameEntity& entity) {
    const auto* component = entity.Find<BoosterComponent>();
    return component && dynamic_cast<const ProductSourceCooldownBooster*>(component->Booster.get());
}

}  // namespace

void DragHighlights::Begin(const GameEntity& dragged) {
    // Ends a highlight of an earlier drag while _lit still names it; otherwise it would stay on.
    End();
    if (dragged.Type == EntityType::Builder) {
        _lit = Lit::WorkSites;
    } else if (dragged.Type == EntityType::Stub && dragged.IsActive) {
        _lit = Lit::House;
        _house = FindHouseOf(dragged);
    } else if (IsCooldownBooster(dragged)) {
        _lit = Lit::ProductSources;
    }
    Switch(true);
}

void DragHighlights::End() {
    // Must come before the reset, because Switch reads _lit to know what to turn off.
    Switch(false);
    _lit = Lit::Nothing;
}

EntityViewVisual* DragHighlights::FindHouseOf(const GameEntity& part) const {
    const EntityChain* chain = _chains.GetChainOfEntity(part.Id());
    if (!chain || chain->Type != EntityType::House) return nullptr;
    for (const Ref<GameEntityView>& view : _state.SpawnedViews) {
        // The last entity of the chain's config is taken as the finished house: for a chain of a,
        // b and c, the view of an active c is sought. Entries in SpawnedViews can be null.
        if (view && view->Entity->IsActive && view->Entity->Id() == chain->Config->Entities.back()) {
            return view->Visual.Get();
        }
    }
    return nullptr;
}

void DragHighlights::Switch(bool isOn) {
    switch (_lit) {
        case Lit::Nothing: break;
        case Lit::WorkSites: _workers.HighlightAvailableEntities(isOn); break;
        case Lit::ProductSources: _products.HighlightAvailableEntities(isOn); break;
        case Lit::House:
            // The cast gives null if no house was found or its visual can't be highlighted; then
            // nothing lights up.
            if (auto* house = dynamic_cast<IHouseViewVisual*>(_house.Get())) house->SetHighlightState(isOn, true);
            break;
    }
}

}  // namespace game
