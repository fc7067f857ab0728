/*
 * Fetches the analytics device id when the view starts, if there is a provider, and publishes it
 * in DeviceId.
 */
#include "services/analytics/info_panel_view.h"

#include "engine/scene/define_component.h"
#include "services/analytics/dispatch/i_analytics_sender.h"

DEFINE_COMPONENT(game::InfoPanelView)

namespace game {

void InfoPanelView::OnStarted() {
    if (_provider) ShowDeviceId().Forget();
}

engine::Task<> InfoPanelView::ShowDeviceId() {
    // The view can be destroyed during the wait, so it is checked again before the write.
    engine::Ref<InfoPanelView> self = this;
    std::string id = co_await _provider->GetDeviceId();
    if (self) self->DeviceId = std::move(id);
}

}  // namespace game
