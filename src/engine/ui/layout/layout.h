#pragma once

#include "engine/math/rect.h"
#include "engine/ui/layout/frame.h"

namespace engine {

// Places the shown children of its object, in their order.
class Layout : public Component {
public:
    Insets Padding;
    // To which side the children are aligned if there is room to spare: "TopLeft", "Center", …
    Anchors Align = Anchors::At({0.5f, 0.5f});
    RECORD_FROM(Component, Layout, Padding, Align)

    // Returns true once after a change of its members.
    bool TakeChange();

protected:
    friend class Arranger;

    void OnCreated() override { Frame::Of(Owner()); }

    // These don't include the padding.
    virtual float ContentWidth() const = 0;
    virtual float ContentHeight(float width) const = 0;
    virtual void PlaceChildren(const Rect& area) const = 0;
    // Returns true once after a change of the derived class's members.
    virtual bool TakeOwnChange() = 0;

    void ForEachPlaced(FunctionRef<void(Frame&)> visit) const;

private:
    Insets _seenPadding;
    Anchors _seenAlign;
};

}  // namespace engine
