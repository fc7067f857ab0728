#include "ui/dialogues/opened_panels.h"

#include <algorithm>

#include "engine/scene/define_component.h"
#include "engine/scene/object.h"
#include "engine/ui/layout/frame.h"

using namespace engine;

namespace game {

void OpenedPanels::Add(Object& panel) { _panels.emplace_back(panel); }

void OpenedPanels::Remove(const Object& panel) {
    std::erase_if(_panels, [&panel](const Ref<Object>& known) { return !known || known == &panel; });
}

bool OpenedPanels::IsEmpty() const {
    return std::ranges::none_of(_panels, [](const Ref<Object>& panel) { return panel.Get() != nullptr; });
}

float OpenedPanels::BottomFor(Object& speech, float ownBottom) const {
    constexpr float kBreath = 16;  // the speaker's picture moves, but grows by less than this
    constexpr float kRim = 0.12f;  // as a share of a panel's height: the lowest part of a panel is empty
    const float now = Frame::Of(speech).ScreenRect().Y;
    const float slack = now > ownBottom ? kBreath : 0;
    float bottom = ownBottom;
    for (const Ref<Object>& panel : _panels) {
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

// Stands on the body of such a panel.
class OpenedPanel final : public Component {
public:
    RECORD_FROM(Component, OpenedPanel)
    void Construct(OpenedPanels& panels) { _panels = &panels; }

private:
    void OnEnabled() override {
        if (_panels) _panels->Add(Owner());
    }
    void OnDisabled() override {
        if (_panels) _panels->Remove(Owner());
    }

    OpenedPanels* _panels = nullptr;
};

}  // namespace game

DEFINE_COMPONENT(game::OpenedPanel)
