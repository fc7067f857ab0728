#include "engine/scene/object.h"
#include "features/floating/floating_limiter.h"
#include "features/floating/views/floating_views.h"
#include "support/game/casual_player.h"

using namespace engine;
using namespace game;

// A floating gift doesn't wait.
HABIT(Claim, "floating gift") {
    if (player.FreeCells() == 0 || player.Run.Get<IFloatingLimiter>().IsLocked()) return false;
    for (FloatingView* view : player.Run.Get<FloatingViews>().Views()) {
        if (view->IsReleased || !dynamic_cast<FloatingGiftView*>(view)) continue;
        player.Hands.Tap(player.Hands.Reach(view->Owner().Position()));
        player.Run.Wait(1);
        return true;
    }
    return false;
}
