#pragma once

#include "liveops/framework/ui/windows/base_live_ops_window.h"

namespace game {

class IEventRouter;
class TwistedParkLiveOpsViewModel;
class TwistedParkMapViewModel;
class TwistedParkTabsViewModel;

// The park's window: a tab with the map of the park and its daily gifts, and one for the event.
class TwistedParkPopupViewModel final : public BaseLiveOpsWindow {
public:
    void Construct(IEventRouter& events) { _events = &events; }

    // "id" is the event that has opened the window; empty if none has.
    void Init(const std::string& id, bool isMapSelected);
    void UpdateData(bool isMapSelected);

    RECORD_FROM(BaseLiveOpsWindow, TwistedParkPopupViewModel, _mapViewModel, _liveOpsViewModel, _tabsViewModel)

private:
    void OnBeforeClose() override;

    engine::Ref<TwistedParkMapViewModel> _mapViewModel;
    engine::Ref<TwistedParkLiveOpsViewModel> _liveOpsViewModel;
    engine::Ref<TwistedParkTabsViewModel> _tabsViewModel;

    IEventRouter* _events = nullptr;
};

}  // namespace game
