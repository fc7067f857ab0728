/*
 * Works out how far a picture has grown from its distance to the edge of the spreading light.
 */
#include "liveops/twisted_park/map/blooming_meadow.h"

#include "engine/math/interpolate.h"
#include "engine/motion/ease.h"
#include "engine/scene/define_component.h"

DEFINE_COMPONENT(game::BloomingMeadow)

namespace game {

using namespace engine;

float BloomingMeadow::Growth(Vector2 place) const {
    if (!_heal) return 0;
    if (_heal->Radius >= 1) return 1;
    // The light is an ellipse on the ground. Dividing Y by the flattening makes it a circle: at
    // 0.5, a place 1 unit above the centre counts as 2 away.
    const Vector2 way = (place - _heal->Coordinates.XY()) * Vector2{1, 1 / _heal->RevealFlatten};
    return Eased(Ease::OutBack, Clamp01((_heal->RevealedTo() - way.Length()) / _openingWidth));
}

}  // namespace game
