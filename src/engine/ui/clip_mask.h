#pragma once

#include "engine/ui/layout/frame.h"

namespace engine {

// What lies below its object is seen and hit only inside its frame.
class ClipMask : public Component {
public:
    Insets Padding;
    // Over so much of the lower edge a list melts away while it goes on below. 0 cuts it off.
    float SoftBelow = 0;
    RECORD_FROM(Component, ClipMask, Padding, SoftBelow)

    // How much of the list is hidden there; its ScrollView tells.
    float HiddenBelow = 0;

protected:
    void OnCreated() override { Frame::Of(Owner()); }
};

}  // namespace engine
