#include "engine/scene/define_component.h"
#include "ui/widgets/tab_group.h"

// What the ready tabs (templates ui/tabs and ui/tab) are made of.
namespace game {

using namespace engine;

// Shows one of its two faces.
class TwoFacedTabButton : public TabButton {
public:
    void SetState(bool isActive) override {
        _selected->SetActive(isActive);
        _unselected->SetActive(!isActive);
    }

    RECORD_FROM(TabButton, TwoFacedTabButton, _selected, _unselected)

private:
    Ref<Object> _selected;
    Ref<Object> _unselected;
};

// Shows its object while its tab is selected.
class TabPage : public Component, public ITabPanel {
public:
    void SetState(bool isActive) override { Owner().SetActive(isActive); }

    RECORD_FROM(Component, TabPage)
};

}  // namespace game

DEFINE_COMPONENT(game::TwoFacedTabButton)
DEFINE_COMPONENT(game::TabPage)
