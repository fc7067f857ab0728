#include "engine/scene/define_component.h"
#include "ui/widgets/tab_group.h"

// The parts of the ready-made tabs (templates ui/tabs and ui/tab).
namespace game {

using namespace engine;

// A tab with two looks, of which it shows one.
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

// Its object is shown while its tab is selected.
class TabPage : public Component, public ITabPanel {
public:
    void SetState(bool isActive) override { Owner().SetActive(isActive); }

    RECORD_FROM(Component, TabPage)
};

}  // namespace game

DEFINE_COMPONENT(game::TwoFacedTabButton)
DEFINE_COMPONENT(game::TabPage)
