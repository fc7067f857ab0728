#include "features/floating/create_resource_from_floating_gift_command.h"

#include "engine/math/vector_text.h"
#include "engine/records/define.h"

DEFINE_RECORD(game::CreateResourceFromFloatingGiftCommand)
