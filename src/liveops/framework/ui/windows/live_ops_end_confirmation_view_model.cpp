#include "liveops/framework/ui/windows/live_ops_end_confirmation_view_model.h"

#include "engine/scene/define_component.h"

DEFINE_COMPONENT(game::LiveOpsEndConfirmationViewModel)
