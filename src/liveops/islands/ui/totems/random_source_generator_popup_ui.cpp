/*
 * Answers a tap on an entity whose production runs on a timer. A running or finished timer uses up
 * the tap: ProcessTap completes it, offers to complete it or collects it, and no panel opens.
 * Otherwise Show opens the panel of the entity's visual and keeps a reference in _views, from
 * which Hide later closes it.
 */
#include "liveops/islands/ui/totems/random_source_generator_popup_ui.h"

#include <algorithm>

#include "controllers/i_entity_controller.h"
#include "liveops/islands/ui/totems/random_resource_source_view_ui.h"
#include "simulation/components/component_interfaces.h"
#include "simulation/entities/game_entity.h"
#include "simulation/views/entity_view_visual.h"
#include "simulation/views/game_entity_view.h"
#include "ui/entity/entity_queries.h"
#include "ui/entity/i_purchase_windows.h"

namespace game {

using namespace engine;

void RandomSourceGeneratorPopupUI::Show(GameEntityView& view) {
    if (ProcessTap(view)) return;
    auto* bubbles = dynamic_cast<RandomResourceSourceViewUI*>(view.Visual->ViewUI());
    if (!bubbles) return;
    // Keeps one entry for each panel, however often its entity is tapped.
    if (std::ranges::find(_views, bubbles, &Ref<RandomResourceSourceViewUI>::Get) == _views.end())
        _views.emplace_back(*bubbles);
    bubbles->ShowOnTap();
}

void RandomSourceGeneratorPopupUI::Hide() {
    // Walks a copy, so _views may change while a panel is being hidden.
    for (const auto& view : std::vector(_views)) {
        if (view) view->HideOnTap();
    }
    // A panel that still reports itself as showing stays listed, so the next Hide reaches it too.
    std::erase_if(_views, [](const auto& view) { return !view || !view->IsShowing(); });
}

bool RandomSourceGeneratorPopupUI::ProcessTap(GameEntityView& view) {
    EntityPtr entity = view.Entity;
    const auto& timer = entity->Get<IUpdatableEntity>();
    if (!timer.IsActive && !timer.IsFinished) return false;
    if (timer.IsActive) {
        if (IsFreeToComplete(Services(), *entity)) {
            CompleteForFree(Services(), entity).Forget();
        } else {
            Windows().ShowInstantComplete(entity, InstantCompleteAnalytics(*entity));
        }
    }
    if (timer.IsFinished) Services().EntityController.FinishProducing(entity->X(), entity->Y()).Forget();
    return true;
}

}  // namespace game
