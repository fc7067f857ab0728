#include "ui/hud/game_ui_view_model.h"

#include "engine/scene/define_component.h"
#include "map/levels/map_level_service.h"
#include "ui/entity/popups/entities_popups_manager.h"
#include "ui/hud/currencies/currencies_panel_view_model.h"
#include "ui/hud/experience/player_view_model.h"
#include "ui/hud/experience/special_map_level_panel_view_model.h"
#include "ui/hud/panels/game_ui_animation_controller.h"
#include "ui/hud/panels/game_ui_panels_controller.h"
#include "ui/hud/toasts/game_ui_info_bubbles_manager.h"
#include "ui/sequence/window_queue_processor.h"

DEFINE_RECORD(game::GameUIViewModel::TransformData)
DEFINE_COMPONENT(game::GameUIViewModel)

namespace game {

void GameUIViewModel::OnCreated() { _currenciesPanel.SetMainPanel(*_currencyPanel); }

void GameUIViewModel::Init() {
    MapLevelType = _mapLevelService->GetLevelType();
    _panels->SetActive(true);
}

GameUIInitializer& GameUIViewModel::UIInitializer() const { return *_uiInitializer; }
GameUIAnimationController& GameUIViewModel::AnimationController() const { return *_animationController; }
GameUIPanelsController& GameUIViewModel::PanelsController() const { return *_panelsController; }
GameUIInfoBubblesManager& GameUIViewModel::InfoBubblesManager() const { return *_infoBubblesManager; }
EntitiesPopupsManager& GameUIViewModel::EntitiesPopupsManager() const { return *_entitiesPopupsManager; }
WindowQueueProcessor& GameUIViewModel::QueueProcessor() const { return *_queueProcessor; }
PlayerViewModel& GameUIViewModel::PlayerViewModel() const { return *_playerViewModel; }
SpecialMapLevelPanelViewModel& GameUIViewModel::SpecialMapLevelPanel() const { return *_specialMapLevelPanel; }

void GameUIViewModel::SetProxyResourceTransform(std::vector<TransformData> proxyResourceTransformData,
                                                CurrenciesPanelViewModel* substituteCurrencyPanel) {
    _substituteTargets = std::move(proxyResourceTransformData);
    _currenciesPanel.SelectSubstitutePanel(substituteCurrencyPanel);
    IsSubstituteResourcePanel.SetAndNotify(_currenciesPanel.HasSubstitute());
}

void GameUIViewModel::ClearProxyResourceTransform() {
    IsSubstituteResourcePanel.SetAndNotify(false);
    _currenciesPanel.ClearSubstitutePanel();
}

}  // namespace game
