#pragma once

#include "engine/scene/component.h"

namespace game {

class LiveOpsPanelViewModel;
class MapLevelService;

// The HUD's five panels of event buttons. Its template is Hud/Right/20_live_ops.
class LiveOpsPanels final : public engine::Component {
public:
    engine::Ref<LiveOpsPanelViewModel> MainLiveOpsPanel;
    engine::Ref<LiveOpsPanelViewModel> LiveOpsPanel;
    engine::Ref<LiveOpsPanelViewModel> MiniLiveOpsPanel;
    engine::Ref<LiveOpsPanelViewModel> IslandsMainLiveOpsPanel;
    engine::Ref<LiveOpsPanelViewModel> IslandsLiveOpsPanel;

    void Construct(MapLevelService& mapLevels) { _mapLevels = &mapLevels; }
    // The panel for the buttons of other features on this map.
    LiveOpsPanelViewModel& GetLiveOpsPanel() const;

    RECORD_FROM(engine::Component, LiveOpsPanels, MainLiveOpsPanel, LiveOpsPanel, MiniLiveOpsPanel,
                IslandsMainLiveOpsPanel, IslandsLiveOpsPanel)

private:
    const MapLevelService* _mapLevels = nullptr;
};

}  // namespace game
