#include "liveops/twisted_park/ui/twisted_park_presenter.h"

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
    request->Topic = liveOpsId;
    if (priority == kInTurn) request->Haste = Haste::Whenever;
}

bool TwistedParkPresenter::IsParkOpen() const {
    return _ui.IsLiveOpsWindowOpened(WindowType::Of<TwistedParkPopupViewModel>());
}

void TwistedParkPresenter::PlayHealAnimation(int areaIndex) {
    if (auto* park = _map.LevelView()->GetVisualElement<TwistedIslandVisual>())
        park->Animator().PlayHealAnimation(_cameraRoot.Owner().Position(), areaIndex, true);
}

}  // namespace game
