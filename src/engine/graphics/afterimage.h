#pragma once

#include "engine/render/texture_pages.h"

namespace engine {

struct Bitmap;
class DrawList;

// The last picture on the screen, small and blurred, which fades out over the next one. So one scene can fade into
// another without having the pictures of both in memory.
class Afterimage {
public:
    Afterimage(RunningPages& pages, const Bitmap& small, float seconds);
    // Returns false when the fade is over.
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
