#pragma once

namespace engine {

class DrawList;

// Adds every working Drawable of the loaded scenes, each as the camera of its layer sees it.
void DrawScenes(DrawList& list);

}  // namespace engine
