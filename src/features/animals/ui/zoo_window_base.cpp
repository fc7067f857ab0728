#include "features/animals/ui/zoo_window_base.h"

#include "engine/scene/define_component.h"
#include "ui/rewards/reward_object_ui_controller.h"

DEFINE_COMPONENT(game::ZooWindowBase)

namespace game {

using namespace engine;

// The gift is saved with the zoo, and must not drop onto the next map as well.
void ZooWindowBase::OnSubjectGone() {
    if (rewardObjectUIController) rewardObjectUIController->Discard();
    Close();
}

}  // namespace game
