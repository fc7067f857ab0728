#pragma once

#include "engine/ui/layout/frame.h"

namespace engine {

// Everything below its object is shown, and takes pointers, only inside the object's frame.
class ClipMask : public Component {
public:
    Insets Padding;
    // The height of the lower edge over which the content fades out, if it goes on below. If 0, it is cut off.
    float SoftBelow = 0;
    RECORD_FROM(Component, ClipMask, Padding, SoftBelow)

    // How much of the content is hidden below the edge. Set by the ScrollView.
    float HiddenBelow = 0;

protected:
    void OnCreated() override { Frame::Of(Owner()); }
};

}  // namespace engine
