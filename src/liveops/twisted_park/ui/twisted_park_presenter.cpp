#include "liveops/twisted_park/ui/twisted_park_presenter.h"

#include "liveops/framework/base_live_ops_processor.h"
#include "liveops/framework/i_live_opses_service.h"
#include "liveops/framework/ui/windows/live_ops_subjects.h"
#include "liveops/twisted_park/map/twisted_island_animator.h"
#include "liveops/twisted_park/map/twisted_island_visual.h"
#include "liveops/twisted_park/ui/twisted_park_popup_view_model.h"
#include "map/camera/camera_root.h"
#include "map/view/map_visual_controller.h"
#include "ui/sequence/ui_service.h"

namespace game {

void TwistedParkPresenter::OpenPark(const std::string& liveOpsId, bool selectMapTab, int priority) {
    auto init = [liveOpsId, selectMapTab](TwistedParkPopupViewModel& window) { window.Init(liveOpsId, selectMapTab); };
    GameActionPtr request = _ui.ShowWindow<TwistedParkPopupViewModel>(init, priority);
    const BaseLiveOpsProcessor* event = _liveOpses.TryGetProcessor(liveOpsId);
    if (event && priority == kInTurn) Announce(*request, *event);
}

bool TwistedParkPresenter::IsParkOpen() const {
    return _ui.IsLiveOpsWindowOpened(WindowType::Of<TwistedParkPopupViewModel>());
}

void TwistedParkPresenter::PlayHealAnimation(int areaIndex) {
    if (auto* park = _map.LevelView()->GetVisualElement<TwistedIslandVisual>())
        park->Animator().PlayHealAnimation(_cameraRoot.Owner().Position(), areaIndex, true);
}

}  // namespace game
