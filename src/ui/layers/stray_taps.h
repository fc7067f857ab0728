#pragma once

namespace engine {
class CanvasGroup;
}  // namespace engine

namespace game {

// Makes a window that has just appeared ignore taps for a moment, since they may be meant for what was there before.
void IgnoreStrayTaps(engine::CanvasGroup& window, float seconds);

}  // namespace game
