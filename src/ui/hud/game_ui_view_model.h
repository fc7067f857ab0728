#pragma once

#include "save/config/map_level_type.h"
#include "ui/flights/resource_target.h"
#include "ui/hud/currencies/currencies_panel_animator.h"
#include "ui/hud/game_ui_initializer.h"
#include "ui/view_models/view_model_behaviour.h"

namespace game {

class EntitiesPopupsManager;
class GameUIAnimationController;
class GameUIInfoBubblesManager;
class GameUIPanelsController;
class MapLevelService;
class PlayerViewModel;
class SpecialMapLevelPanelViewModel;
class WindowQueueProcessor;

// The root of the HUD. The game reaches all parts of the HUD through it. Its template is Hud/Hud.
class GameUIViewModel : public ViewModelBehaviour, public IGameUIInitializable {
public:
    struct TransformData {
        ResourceTarget Target = ResourceTarget::None;
        engine::Ref<engine::Object> RectTransform;
        RECORD(TransformData, Target, RectTransform)
    };

    engine::Property<game::MapLevelType> MapLevelType{this};
    // True while a window's own counters replace those of the HUD.
    engine::Property<bool> IsSubstituteResourcePanel{this};

    void Construct(MapLevelService& mapLevelService) { _mapLevelService = &mapLevelService; }
    void Init() override;

    GameUIInitializer& UIInitializer() const;
    GameUIAnimationController& AnimationController() const;
    GameUIPanelsController& PanelsController() const;
    GameUIInfoBubblesManager& InfoBubblesManager() const;
    game::EntitiesPopupsManager& EntitiesPopupsManager() const;
    WindowQueueProcessor& QueueProcessor() const;
    game::PlayerViewModel& PlayerViewModel() const;
    SpecialMapLevelPanelViewModel& SpecialMapLevelPanel() const;
    CurrenciesPanelAnimator& CurrenciesPanel() { return _currenciesPanel; }

    // A window with its own counters calls these two when it opens and before it closes.
    void SetProxyResourceTransform(std::vector<TransformData> proxyResourceTransformData,
                                   CurrenciesPanelViewModel* substituteCurrencyPanel);
    void ClearProxyResourceTransform();
    // The targets for flights while that window is open.
    const std::vector<TransformData>& SubstituteResourceTransformData() const { return _substituteTargets; }

    BOUND(MapLevelType, IsSubstituteResourcePanel)
    RECORD_FROM(ViewModelBehaviour, GameUIViewModel, _panels, _uiInitializer, _animationController, _currencyPanel,
                _queueProcessor, _playerViewModel, _panelsController, _specialMapLevelPanel, _infoBubblesManager,
                _entitiesPopupsManager)

private:
    void OnCreated() override;

    // Hidden until the first Init, because no panel may start before the save is loaded.
    engine::Ref<engine::Object> _panels;
    engine::Ref<GameUIInitializer> _uiInitializer;
    engine::Ref<GameUIAnimationController> _animationController;
    engine::Ref<CurrenciesPanelViewModel> _currencyPanel;
    engine::Ref<WindowQueueProcessor> _queueProcessor;
    engine::Ref<game::PlayerViewModel> _playerViewModel;
    engine::Ref<GameUIPanelsController> _panelsController;
    engine::Ref<SpecialMapLevelPanelViewModel> _specialMapLevelPanel;
    engine::Ref<GameUIInfoBubblesManager> _infoBubblesManager;
    engine::Ref<game::EntitiesPopupsManager> _entitiesPopupsManager;

    MapLevelService* _mapLevelService = nullptr;
    CurrenciesPanelAnimator _currenciesPanel;
    std::vector<TransformData> _substituteTargets;
};

}  // namespace game
