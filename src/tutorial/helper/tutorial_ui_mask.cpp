/*
 * Fades the interface's dimming sheet and sets the drawing order of the sheet and its highlights.
 * The mask object is active from the start of a fade-in to the end of a fade-out, and an
 * overridden order is given up at that end.
 */
#include "tutorial/helper/tutorial_ui_mask.h"

#include "engine/motion/object_tweens.h"
#include "engine/scene/define_component.h"
#include "engine/ui/graphic.h"
#include "tutorial/helper/draw_at.h"

DEFINE_COMPONENT(game::TutorialUIMask)
DEFINE_COMPONENT(game::TutorialUIHighlight)

namespace game {

using namespace engine;

void TutorialUIMask::OnCreated() {
    // The color set up in the scene is the goal of each fade-in, so it is kept before the alpha is
    // cleared.
    _targetColor = maskRenderer->Tint;
    maskRenderer->Tint.A = 0;
}

void TutorialUIMask::SetActive(bool isActive) {
    if (std::exchange(_isActive, isActive) == isActive) return;
    _fade.Kill();
    if (isActive) {
        maskObject->SetActive(true);
        _fade = TintTo(*maskRenderer, _targetColor, maskingDuration);
        return;
    }
    _fade = TintTo(*maskRenderer, {1, 1, 1, 0}, maskingDuration).OnComplete([this] {
        maskObject->SetActive(false);
        canvas->OverrideSorting = false;
    });
}

void TutorialUIMask::OverrideSorting(int sortingOrder) { DrawAt(*canvas, sortingOrder); }

int TutorialUIMask::SortingOrder() const {
    // Without an order of its own the mask is drawn with its root canvas, so that one's order
    // counts.
    return canvas->OverrideSorting ? canvas->SortingOrder : Canvas::RootOf(*maskObject)->SortingOrder;
}

Object& TutorialUIMask::Sheet() const { return maskRenderer->Owner(); }

void TutorialUIHighlight::SetScale(Vector2 scale) { visualRoot->SetLocalScale({scale.X, scale.Y, 0}); }

void TutorialUIHighlight::OverrideSorting(int order) { DrawAt(*canvas, order); }

}  // namespace game
