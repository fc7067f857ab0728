/*
 * The base of a tab's button, which sends its clicks to a TabGroup and hears from it whether it is
 * selected.
 */
#pragma once

#include "engine/scene/component.h"

namespace engine {
class Button;
}

namespace game {

class TabGroup;

class TabButton : public engine::Component {
public:
    virtual void Init(TabGroup& group);
    // Does nothing here, so a tab with a single look needs no override.
    virtual void SetState([[maybe_unused]] bool isActive) {}
    virtual void OnClick();

    RECORD_FROM(engine::Component, TabButton, _button)

private:
    engine::Ref<engine::Button> _button;
    engine::Ref<TabGroup> _group;
};

}  // namespace game
