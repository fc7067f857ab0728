#pragma once

#include "engine/render/texture_pages.h"

namespace engine {

struct Bitmap;
class DrawList;

// What was last on the screen, small and blurred, fading over whatever comes next. So one scene can melt into another
// without the pictures of both in memory.
class Afterimage {
public:
    Afterimage(RunningPages& pages, const Bitmap& small, float seconds);
    // False once it is over.
    bool Draw(DrawList& list) const;

private:
    const RunningPages& _pages;
    const std::optional<RunningPages::Place> _place;
    const uint32_t _generation;
    const Vector2 _size;
    const double _start;
    const float _seconds;
};

}  // namespace engine
