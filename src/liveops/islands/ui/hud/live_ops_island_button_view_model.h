#pragma once

#include <vector>

#include "liveops/framework/ui/hud/base_live_ops_button_view_model.h"

namespace engine {
class Image;
}

namespace game {

class LiveOpsIslandsService;
class MapIndicationService;
class UIController;
struct ExpeditionConfig;
struct LiveOpsIslandColorMapLevelSettings;

// The HUD's button at home while an island can be sailed to. It opens the Captain's Log.
class LiveOpsIslandButtonViewModel final : public BaseLiveOpsButtonViewModel {
public:
    void Construct(LiveOpsIslandsService& islands, UIController& ui, const LiveOpsIslandColorMapLevelSettings& settings,
                   MapIndicationService& indications);
    void OnButtonClicked();
    void OnUpdate() override;
    bool IsUrgent() const override;  // until the player has visited the island, the button stays on the HUD in any case

    BOUND(OnButtonClicked)
    RECORD_FROM(BaseLiveOpsButtonViewModel, LiveOpsIslandButtonViewModel, _decorations, _buttonDecors, _backgrounds,
                _borderImage)

private:
    void OnInit() override;
    void InitVisuals(const ExpeditionConfig& expedition);
    void ShowBackground(const std::string& levelId);

    std::vector<BtnDecorationData> _decorations;
    std::vector<engine::Ref<engine::Image>> _buttonDecors;
    std::vector<engine::Ref<engine::Object>> _backgrounds;
    engine::Ref<engine::Image> _borderImage;

    LiveOpsIslandsService* _islands = nullptr;
    UIController* _ui = nullptr;
    const LiveOpsIslandColorMapLevelSettings* _settings = nullptr;
    MapIndicationService* _indications = nullptr;
};

}  // namespace game
