/*
 * Shows a single strip over the view passed to Show, with the chain of its entity and what that
 * entity may contain, and takes it away in Hide. Show collects the data before it creates or moves
 * the strip, then records the view. Has compares with that record, so a repeated Show, or a Hide
 * for another view, does nothing.
 */
#include "ui/entity/common/merge_chain_entity_ui_controller.h"

#include "board/chains/entity_chain_service.h"
#include "services/audio/audio_service.h"
#include "simulation/entities/game_entity.h"
#include "simulation/settings/game_ui_settings.h"
#include "simulation/views/entity_view_visual.h"
#include "simulation/views/game_entity_view.h"
#include "ui/entity/collections/collection_contents.h"
#include "ui/entity/common/merge_chain_view_model.h"
#include "ui/entity/ui_view_factory.h"

namespace game {

using namespace engine;

Task<> MergeChainEntityUIController::Show(GameEntityView* view) {
    if (!view || Has(view)) co_return;
    if (_mergeChain) _mergeChain->Owner().SetActive(false);
    const GameEntity& entity = *view->Entity;
    const EntityChain* chain = _chains.GetChainOfEntity(entity.Id());
    const std::vector<std::string> contents = ContentsOf(entity, _rewards);
    if (!chain && contents.empty()) co_return;

    Object& parent = view->Visual->UIParent();
    // The strip is reused, but it may have been destroyed along with its last parent; then the
    // reference is empty and a new one is created.
    if (!_mergeChain) _mergeChain = _factory.Create<MergeChainViewModel>(_settings.MergeChainViewModel, parent);
    _mergeChain->Owner().SetParent(&parent, false);
    UpdateViewPosition(*view, _mergeChain->Owner());
    // An entity without a chain gets this far only if it has contents; null hides the grid of
    // levels.
    _mergeChain->SetChain(chain ? chain->Config : nullptr, entity.Id());
    _mergeChain->SetContents(contents, entity.Type == EntityType::FixedCollection);
    _targetEntityView = view;
    _audio.PlayEntityShowMergeChain();
    _mergeChain->Owner().SetActive(true);
}

bool MergeChainEntityUIController::Has(const GameEntityView* view) const { return view && _targetEntityView == view; }

Task<> MergeChainEntityUIController::Hide(GameEntityView* view) {
    if (!Has(view)) co_return;
    _audio.PlayEntityHideMergeChain();
    if (_mergeChain) _mergeChain->Owner().SetActive(false);
    _targetEntityView = nullptr;
}

}  // namespace game
