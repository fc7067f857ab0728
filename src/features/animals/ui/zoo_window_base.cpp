#include "features/animals/ui/zoo_window_base.h"

#include <utility>

#include "engine/scene/define_component.h"
#include "engine/scene/object.h"
#include "features/animals/ui/zoo_windows.h"
#include "simulation/views/rewards/reward_object_view_base.h"
#include "ui/rewards/reward_object_ui_controller.h"

DEFINE_COMPONENT(game::ZooWindowBase)

namespace game {

using namespace engine;

void ZooWindowBase::Construct(ZooWindows& windows) {
    _windows = &windows;
    windows.LevelLeft.Add(*this, [this] { OnLevelLeft(); });
}

void ZooWindowBase::OnLevelLeft() {
    if (!Owner().IsActive()) return;
    // The gift is in the zoo's save, and must not drop onto the next map as well.
    if (rewardObjectUIController) {
        rewardObjectUIController->CacheRewardObject(nullptr);
        if (auto view = std::exchange(rewardObjectUIController->View, nullptr)) view->Destroy();
    }
    Close();
}

}  // namespace game
