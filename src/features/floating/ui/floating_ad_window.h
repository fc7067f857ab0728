#pragma once

namespace game {

class FloatingAdHandler;
class FloatingAdView;
class UIService;

void OpenFloatingAdWindow(UIService& ui, FloatingAdHandler& handler, FloatingAdView& view);

}  // namespace game
