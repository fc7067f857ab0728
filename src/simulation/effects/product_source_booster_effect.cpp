/*
 * Puts a product source's visual into manual mode, gives it back with the ripening effects after
 * UpdateTime, and then destroys its own object.
 */
#include "simulation/effects/product_source_booster_effect.h"

#include "engine/log/log.h"
#include "engine/motion/sequence.h"
#include "engine/scene/define_component.h"
#include "engine/strings/format.h"
#include "features/production/views/product_resource_source_view_visual.h"
#include "simulation/effects/view_visual_effects_controller.h"
#include "simulation/views/game_entity_view.h"

DEFINE_COMPONENT(game::ProductSourceBoosterEffect)

namespace game {

using namespace engine;

void ProductSourceBoosterEffect::Apply(GameEntityView* view) {
    // Held as a Ref so that ripen can tell whether the visual still exists after the wait.
    Ref<ProductResourceSourceViewVisual> visual =
        view ? dynamic_cast<ProductResourceSourceViewVisual*>(view->Visual.Get()) : nullptr;
    if (!visual) return LogError(Format("Not found view visual on {0}", view ? view->Owner().Name : ""));

    visual->SetManual(true);
    visual->StopRechargeFx(true);
    auto ripen = [visual] {
        if (!visual) return;
        visual->SetManual(false);
        visual->View().Effects->PlayAnimation("Merge3_New");
        visual->PlayBoosterFx();
        visual->UpdateData();
    };
    // The times add up: with UpdateTime 1 and DestructDelay 2, it ripens after 1 second and this
    // object goes after 3. If the visual has gone, the object is still destroyed on time.
    Sequence().Wait(UpdateTime).Call(ripen).Wait(DestructDelay).Call([this] { Owner().Destroy(); }).BoundTo(*this);
}

}  // namespace game
