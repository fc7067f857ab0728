#pragma once

#include "engine/binding/bound.h"
#include "engine/input/pointer_event.h"
#include "engine/math/rect.h"

namespace engine {

// What the player can operate. Its whole frame takes pointers, with or without a picture.
class Control : public Component {
public:
    // How far around its frame it still takes pointers: for small buttons and thin bars.
    float Reach = 0;
    RECORD_FROM(Component, Control, Reach)
    BOUND(Enabled)

    // Disabled it is no control: its place is a picture, and taps are for what lies around it.
    bool Enabled() const { return IsEnabled(); }

    // It works, and no group above locks it.
    bool IsInteractable() const;
    Rect TouchArea(const Rect& area) const;
    // How it is drawn, beyond its object's scale.
    virtual Vector2 Squash() const { return {1, 1}; }
    // Whether it and all below it lose their colours.
    virtual bool IsGrey() const { return false; }

protected:
    void OnCreated() override;
};

}  // namespace engine
