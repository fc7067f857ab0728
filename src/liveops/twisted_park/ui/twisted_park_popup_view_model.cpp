#include "liveops/twisted_park/ui/twisted_park_popup_view_model.h"

#include "engine/scene/define_component.h"
#include "framework/events/catalogue/twisted_park_events.h"
#include "framework/events/i_event_router.h"
#include "liveops/twisted_park/ui/event/twisted_park_live_ops_view_model.h"
#include "liveops/twisted_park/ui/park_map/twisted_park_map_view_model.h"
#include "liveops/twisted_park/ui/park_popups.h"
#include "liveops/twisted_park/ui/tabs/twisted_park_tabs_view_model.h"

DEFINE_COMPONENT(game::TwistedParkPopupViewModel)
DEFINE_COMPONENT(game::TwistedAreaHealedPopup)
DEFINE_COMPONENT(game::ParkHealingLiveOpsEndedPopup)

namespace game {

void TwistedParkPopupViewModel::Init(const std::string& id, bool isMapSelected) {
    ID = id;
    UpdateData(isMapSelected);
}

void TwistedParkPopupViewModel::UpdateData(bool isMapSelected) {
    _mapViewModel->Init();
    _liveOpsViewModel->Init();
    _tabsViewModel->Init(isMapSelected);
    _events->Trigger<TwistedPopupOpenedEvent>();
}

void TwistedParkPopupViewModel::OnBeforeClose() {
    BaseLiveOpsWindow::OnBeforeClose();
    _tabsViewModel->BeforeClose();
    _liveOpsViewModel->BeforeClose();
}

}  // namespace game
