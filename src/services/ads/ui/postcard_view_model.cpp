/*
 * Runs a picture's progress from 0 to 1, then closes the window; Play waits for that and reads the
 * result.
 */
#include "services/ads/ui/postcard_view_model.h"

#include <algorithm>

#include "engine/loop/frame_loop.h"
#include "engine/scene/define_component.h"
#include "engine/scene/ref.h"
#include "engine/tasks/wait.h"

DEFINE_COMPONENT(game::PostcardViewModel)

namespace game {

using namespace engine;

Task<bool> PostcardViewModel::Play() {
    // Goes round the list, which must not be empty: with three motifs the fourth showing has the
    // first again.
    Motif = _motifs.at(_timesShown++ % _motifs.size());
    Progress = 0;
    // The window may be destroyed during the wait, so its members are read only after this
    // reference is checked.
    Ref<PostcardViewModel> self = *this;
    while (self && Owner().IsActive()) co_await NextFrame();
    if (!self) co_return false;
    co_return Progress >= 1;
}

void PostcardViewModel::OnUpdate() {
    // Keeps a window closed early below 1.
    if (IsClosing) return;
    Progress = std::min(1.0f, Progress + FrameLoop::Current().Clock().UnscaledDelta / _seconds);
    if (Progress >= 1) Close();
}

}  // namespace game
