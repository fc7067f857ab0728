#include "engine/graphics/afterimage.h"

#include <limits>

#include "engine/loop/frame_loop.h"
#include "engine/math/interpolate.h"
#include "engine/render/bitmap.h"
#include "engine/render/draw_list.h"

namespace engine {

Afterimage::Afterimage(RunningPages& pages, const Bitmap& small, float seconds)
    : _pages(pages),
      _place(pages.Add(small.Width, small.Height, small.Pixels.data())),
      _generation(pages.Generation()),
      _size(static_cast<float>(small.Width), static_cast<float>(small.Height)),
      _start(FrameLoop::Current().Clock().Time),
      _seconds(seconds) {}

bool Afterimage::Draw(DrawList& list) const {
    const float age = static_cast<float>(FrameLoop::Current().Clock().Time - _start) / _seconds;
    if (!_place || _pages.Generation() != _generation || age >= 1) return false;
    const auto width = static_cast<float>(list.ScreenSize().X), height = static_cast<float>(list.ScreenSize().Y);
    const float opacity = 1 - age * age * (3 - 2 * age);
    auto corner = [&](float x, float y) {
        // Half a texel from the edges, so that no colour of neighbouring pictures gets in.
        Vector2 texel{_place->X + 0.5f + x * (_size.X - 1), _place->Y + 0.5f + (1 - y) * (_size.Y - 1)};
        Vertex v{.X = x * width,
                 .Y = y * height,
                 .U = static_cast<uint16_t>(texel.X * kTexelSteps),
                 .V = static_cast<uint16_t>(texel.Y * kTexelSteps),
                 .Sheet = static_cast<uint16_t>(_place->Page)};
        v.SetPaint({});
        v.Fade(opacity);
        return v;
    };
    // As two quads, since a single one over the whole screen would count as the dimming below a window.
    for (float left : {0.f, 0.5f}) {
        list.Add({.Layer = std::numeric_limits<int8_t>::max()},
                 {corner(left, 0), corner(left + 0.5f, 0), corner(left + 0.5f, 1), corner(left, 1)});
    }
    return true;
}

}  // namespace engine
