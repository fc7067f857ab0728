#pragma once

#include "engine/ui/layout/frame.h"

namespace engine {

// What lies below its object is seen and hit only inside its frame.
class ClipMask : public Component {
public:
    Insets Padding;
    RECORD_FROM(Component, ClipMask, Padding)

protected:
    void OnCreated() override { Frame::Of(Owner()); }
};

}  // namespace engine
