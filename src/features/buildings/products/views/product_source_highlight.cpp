/*
 * Lights up the growing product sources and greys out the other available entities. Switch notes
 * each view it changes in one of two lists, and SwitchOff resets just the views in them. A view
 * that is changed without being noted would keep its marked look.
 */
#include "features/buildings/products/views/product_source_highlight.h"

#include <utility>

#include "features/buildings/products/product_service.h"
#include "simulation/effects/material_animators.h"
#include "simulation/effects/view_visual_effects_controller.h"
#include "simulation/entities/game_entity.h"
#include "simulation/game_state.h"
#include "simulation/views/entity_view_visual.h"
#include "simulation/views/game_entity_view.h"
#include "ui/entity/hosts/entity_view_ui.h"

namespace game {

using namespace engine;

namespace {

void SetLit(GameEntityView& view, bool isLit) {
    EntityViewVisual& visual = *view.Visual;
    // Set before UpdateData, so that the update already works with the new state.
    visual.ActiveVisualState = isLit ? VisualState::Lighter : VisualState::Normal;
    visual.UpdateData();
    ViewVisualEffectsController& effects = *view.Effects;
    effects.MaterialAnimator->SetEnabled(isLit);
    effects.SetParameter("Highlight", isLit ? 1 : 0);
    if (EntityViewUI* bubbles = visual.ViewUI()) bubbles->SetActive(!isLit);
}

void SetGrey(GameEntityView& view, bool isGrey) {
    EntityViewVisual& visual = *view.Visual;
    // Both states are set, so the view stays grey even if its entity becomes active or inactive
    // meanwhile.
    visual.ActiveVisualState = visual.DisabledVisualState = isGrey ? VisualState::Grey : VisualState::Normal;
    if (EntityViewUI* bubbles = visual.ViewUI()) bubbles->SetActive(!isGrey);
    visual.UpdateData();
}

}  // namespace

void ProductSourceHighlight::Switch(bool isOn) {
    if (!isOn) return SwitchOff();
    for (const Ref<GameEntityView>& view : _state.SpawnedViews) {
        if (!view || !view->Visual || !view->Entity->IsAvailable()) continue;
        // Entities that aren't product sources turn grey too. A growing source whose entity isn't
        // active keeps its look and is not noted.
        if (!ProductService::SuitableEntity(*view->Entity)) {
            SetGrey(*view, true);
            _blockedFromBoost.push_back(view);
        } else if (view->Entity->IsActive) {
            SetLit(*view, true);
            _availableForBoost.push_back(view);
        }
    }
}

void ProductSourceHighlight::SwitchOff() {
    // The exchange empties the list first, so switching off twice does nothing more. Views may
    // have gone since they were noted, hence the new test.
    for (const Ref<GameEntityView>& view : std::exchange(_availableForBoost, {})) {
        if (view && view->Visual) SetLit(*view, false);
    }
    for (const Ref<GameEntityView>& view : std::exchange(_blockedFromBoost, {})) {
        if (view && view->Visual) SetGrey(*view, false);
    }
}

}  // namespace game
