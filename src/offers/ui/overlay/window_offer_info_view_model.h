#pragma once

#include "engine/binding/property.h"
#include "engine/scene/ref.h"
#include "save/config/map_level_type.h"
#include "ui/windows/animated_window_base.h"

namespace engine {
class Canvas;
}

namespace game {

class CurrenciesPanelViewModel;
class GameUIViewModel;
class OfferButtonsPanelViewModel;
class OfferInfoController;

// The overlay above an offer: counters, buttons for the other offers, and a close button. The WindowCounters in its
// template make rewards fly to these counters.
class WindowOfferInfoViewModel final : public AnimatedWindowBase {
public:
    engine::Ref<CurrenciesPanelViewModel> CurrenciesPanel;
    engine::Ref<OfferButtonsPanelViewModel> OfferButtons;

    engine::Property<bool> ShowWorkers{this};
    engine::Property<bool> ShowEnergy{this};
    engine::Property<bool> ShowWands{this};
    engine::Property<bool> ShowSoft{this};
    engine::Property<bool> ShowHard{this};
    engine::Property<bool> ShowOffersPanel{this};
    engine::Property<bool> ShowCloseButton{this};
    engine::Property<game::MapLevelType> MapLevelType{this};

    void Construct(GameUIViewModel& hud) { _hud = &hud; }

    void OnWindowOpen(OfferInfoController& target);
    void SetOrder(int order);
    void TryCloseTargetWindow();
    void CloseTargetWindow();

    BOUND(ShowWorkers, ShowEnergy, ShowWands, ShowSoft, ShowHard, ShowOffersPanel, ShowCloseButton, MapLevelType,
          TryCloseTargetWindow)
    RECORD_FROM(AnimatedWindowBase, WindowOfferInfoViewModel, CurrenciesPanel, OfferButtons, _canvas)

private:
    engine::Ref<engine::Canvas> _canvas;
    const GameUIViewModel* _hud = nullptr;
    engine::Ref<OfferInfoController> _target;
};

}  // namespace game
