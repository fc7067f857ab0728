#include "features/floating/ui/floating_click_system.h"

#include "board/input/i_event_handler.h"
#include "features/floating/floating_gift_handler.h"
#include "features/floating/floating_limiter.h"
#include "features/floating/ui/floating_ad_window.h"
#include "features/floating/views/floating_views.h"
#include "simulation/game_state.h"

namespace game {

using namespace engine;

void FloatingClickSystem::DoUpdate(float) {
    const IPointerHandler& pointer = _input.MainPointer();
    if (!pointer.IsClick() || _limiter.IsLocked() || !_state.IsClickAvailable) return;
    FloatingView* view = _views.FindAt(_views.GroundUnder(pointer.RawPosition()));
    if (!view) return;
    _state.IsClickAvailable = false;
    if (auto* gift = dynamic_cast<FloatingGiftView*>(view)) return _gifts.CreateResource(*gift);
    OpenFloatingAdWindow(_ui, _ads, dynamic_cast<FloatingAdView&>(*view));
}

}  // namespace game
