/*
 * Keeps a single counter and moves it to whichever entity view is passed to Show. The counter is
 * created on first use and reused while it exists; Hide only deactivates it and forgets the view,
 * so the next Show places it again.
 */
#include "ui/entity/common/merge_counter_entity_ui_controller.h"

#include "simulation/settings/game_ui_settings.h"
#include "simulation/views/entity_view_visual.h"
#include "simulation/views/game_entity_view.h"
#include "ui/entity/bubbles/merge_counter_view_model.h"
#include "ui/entity/ui_view_factory.h"

using namespace engine;

namespace game {

Task<> MergeCounterEntityUIController::Show(GameEntityView* view) {
    if (!view) co_return;
    // The same view needs no new placing, unless the counter has been destroyed in the meantime.
    if (!Has(view) || !_mergeCounter) {
        Object& parent = view->Visual->UIParent();
        if (!_mergeCounter)
            _mergeCounter = _factory.Create<MergeCounterViewModel>(_settings.MergeCounterViewModel, parent);
        _mergeCounter->Owner().SetParent(&parent, false);
        UpdateViewPosition(*view, _mergeCounter->Owner());
        _targetEntityView = view;
    }
    _mergeCounter->Owner().SetActive(true);
}

bool MergeCounterEntityUIController::Has(const GameEntityView* view) const { return view && _targetEntityView == view; }

Task<> MergeCounterEntityUIController::Hide(GameEntityView* view) {
    if (!Has(view)) co_return;
    if (_mergeCounter) _mergeCounter->Owner().SetActive(false);
    _targetEntityView = nullptr;
}

}  // namespace game
