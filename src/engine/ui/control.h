#pragma once

#include "engine/binding/bound.h"
#include "engine/input/pointer_event.h"
#include "engine/math/rect.h"

namespace engine {

// The base of all that the player can operate. The whole frame takes pointers, with or without a picture.
class Control : public Component {
public:
    // How far beyond its frame it takes pointers too: for small buttons and thin bars.
    float Reach = 0;
    RECORD_FROM(Component, Control, Reach)
    BOUND(Enabled)

    // A disabled control is only a picture. Taps on it go to what lies around it.
    bool Enabled() const { return IsEnabled(); }

    // Whether it is enabled and shown, and no group above locks it.
    bool IsInteractable() const;
    Rect TouchArea(const Rect& area) const;
    // An additional scale with which it is drawn.
    virtual Vector2 Squash() const { return {1, 1}; }
    // Whether it is drawn in grey, with all below it.
    virtual bool IsGrey() const { return false; }

protected:
    void OnCreated() override;
};

}  // namespace engine
