#include "ui/dialogues/speech_place.h"

#include "engine/scene/object.h"
#include "engine/ui/layout/frame.h"
#include "ui/sequence/opened_panels.h"

namespace game {

using namespace engine;

float BottomAbove(const OpenedPanels& panels, Object& speech, float ownBottom) {
    constexpr float kBreath = 16;  // the speaker's picture moves, but grows by less than this
    constexpr float kRim = 0.12f;  // as a share of a panel's height: the lowest part of a panel is empty
    const float now = Frame::Of(speech).ScreenRect().Y;
    const float slack = now > ownBottom ? kBreath : 0;
    float bottom = ownBottom;
    for (const Ref<Object>& panel : panels.All()) {
        if (!panel) continue;
        Rect covered = Frame::Of(*panel).ScreenRect();
        const float rim = kRim * covered.Height;
        covered.Y += rim;
        covered.Height -= rim;
        // The space beside the speaker is free, so the parts are tested one by one.
        for (Object* part : speech.Children()) {
            Rect place = Frame::Of(*part).ScreenRect();
            place.Y += bottom - now;
            place.Height += slack;
            if (covered.Overlaps(place)) bottom = covered.Top();
        }
    }
    return bottom;
}

}  // namespace game
