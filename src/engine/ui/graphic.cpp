/*
 * Defines the graphics' records and passes a new graphic's object to Frame::Of.
 */
#include "engine/ui/graphic.h"

#include "engine/scene/define_component.h"
#include "engine/ui/layout/frame.h"

DEFINE_RECORD(engine::Graphic)
DEFINE_COMPONENT(engine::Surface)

namespace engine {

void Graphic::OnCreated() { Frame::Of(Owner()); }

}  // namespace engine
