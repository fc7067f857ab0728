#include "engine/math/interpolate.h"
#include "engine/scene/define_component.h"
#include "engine/ui/widgets/image.h"
#include "engine/ui/widgets/scroll_view.h"

namespace game {

using namespace engine;

enum class ShadowDirection { Top, Right, Bottom, Left };
ENUM_NAMES(ShadowDirection, Top, Right, Bottom, Left)

// Fades in a shadow at an edge of a scroll view when the content continues beyond that edge.
class ScrollShadowController : public Component, public ILateUpdated {
public:
    void OnLateUpdate() override {
        float transparency = Clamp01((offset - HiddenLength()) / size);
        image->Tint.A = _standardAlpha * (1 - transparency);
    }

    RECORD_FROM(Component, ScrollShadowController, selfRect, scrollView, image, direction, offset, size)

private:
    void OnCreated() override {
        if (!scrollView) scrollView = Owner().GetAbove<ScrollView>();
        _standardAlpha = image->Tint.A;
    }

    // How far the content reaches beyond the shadow. It is measured in the shadow's units, so that it is the same on
    // every screen, and while the window's opening animation scales it.
    float HiddenLength() const {
        const Frame& content = *scrollView->Content;
        Rect area = (selfRect->ToWorld().Inverse() * content.Owner().ToWorld()).Around(content.LastArea());
        switch (direction) {
            case ShadowDirection::Top: return area.Top();
            case ShadowDirection::Right: return area.Right();
            case ShadowDirection::Bottom: return -area.Bottom();
            case ShadowDirection::Left: return -area.Left();
        }
        throw std::out_of_range("direction is no ShadowDirection");
    }

    Ref<Object> selfRect;        // its pivot lies on the edge
    Ref<ScrollView> scrollView;  // if null, the next one above
    Ref<Image> image;
    ShadowDirection direction = ShadowDirection::Top;
    float offset = 50;  // how much content must be hidden for the full shadow
    float size = 50;    // the length of the fade
    float _standardAlpha = 1;
};

}  // namespace game

DEFINE_COMPONENT(game::ScrollShadowController)
