/*
 * Tracks which panels are open: the component registers its owner when enabled and takes it out
 * when disabled. PlayerPace asks IsEmpty to tell reading from idling.
 */
#include "ui/sequence/opened_panels.h"

#include <algorithm>

#include "engine/scene/define_component.h"
#include "engine/scene/object.h"

using namespace engine;

namespace game {

void OpenedPanels::Add(Object& panel) { _panels.emplace_back(panel); }

void OpenedPanels::Remove(const Object& panel) {
    // Also sweeps out references to panels that were destroyed.
    std::erase_if(_panels, [&panel](const Ref<Object>& known) { return !known || known == &panel; });
}

bool OpenedPanels::IsEmpty() const {
    // Dead references may remain until the next Remove, so the size of the list proves nothing.
    return std::ranges::none_of(_panels, [](const Ref<Object>& panel) { return panel.Get() != nullptr; });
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
