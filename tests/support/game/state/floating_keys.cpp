/*
 * Counts the floating objects in view for tests and adds the service's interval index and whether
 * one is being dragged.
 */
#include "engine/graphics/sprite_renderer.h"
#include "features/floating/floating_service.h"
#include "features/floating/views/floating_views.h"
#include "save/config/entities/game_entity_config.h"
#include "simulation/entities/game_entity.h"
#include "simulation/game_state.h"
#include "support/game/game_run.h"
#include "support/game/game_state_json.h"

using namespace engine;
using namespace game;

STATE_KEY("floatings", Passing) {
    // Prizes are counted among the gifts as well: two gifts of which one is opened give 2 gifts
    // and 1 prize. An opened gift is known by the icon of the last entity in the list, so it stops
    // counting once an entity with another icon follows.
    int gifts = 0, ads = 0, prizes = 0;
    const Entities& entities = run.Get<GameState>().Entities;
    for (FloatingView* view : run.Get<FloatingViews>().Views()) {
        auto* gift = dynamic_cast<FloatingGiftView*>(view);
        // Whatever is not a gift view counts as an ad.
        ++(gift ? gifts : ads);
        // An opened gift looks like the item that it has brought.
        if (gift && !entities.empty() && gift->Picture->Sprite == SpriteRef(entities.back()->Config->IconPath))
            ++prizes;
    }
    return Json::Object{{"gifts", gifts},
                        {"ads", ads},
                        {"prizes", prizes},
                        {"pause", run.Get<FloatingService>().IntervalIndex()},
                        {"dragged", static_cast<bool>(run.Get<GameState>().MovingFloating)}};
}
