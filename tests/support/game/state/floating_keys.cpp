#include "features/floating/floating_service.h"
#include "features/floating/views/floating_views.h"
#include "simulation/game_state.h"
#include "support/game/game_run.h"
#include "support/game/game_state_json.h"

using namespace engine;
using namespace game;

STATE_KEY("floatings", Passing) {
    int gifts = 0, ads = 0;
    for (FloatingView* view : run.Get<FloatingViews>().Views()) ++(dynamic_cast<FloatingGiftView*>(view) ? gifts : ads);
    return Json::Object{{"gifts", gifts},
                        {"ads", ads},
                        {"pause", run.Get<FloatingService>().IntervalIndex()},
                        {"dragged", static_cast<bool>(run.Get<GameState>().MovingFloating)}};
}
