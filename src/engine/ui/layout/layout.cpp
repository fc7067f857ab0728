#include "engine/ui/layout/layout.h"

#include "engine/records/define.h"
#include "engine/ui/differs.h"

DEFINE_RECORD(engine::Layout)

namespace engine {

void Layout::ForEachPlaced(FunctionRef<void(Frame&)> visit) const {
    for (Object* child : Owner().Children()) {
        if (!child->IsSwitchedOn()) continue;
        Frame& frame = Frame::Of(*child);
        if (!frame.Floating) visit(frame);
    }
}

bool Layout::TakeChange() { return Differs(_seenPadding, Padding) | Differs(_seenAlign, Align) | TakeOwnChange(); }

}  // namespace engine
