#pragma once

#include <string>

#include "ui/windows/animated_window_base.h"

namespace engine {
class Image;
}

namespace game {

class ExpeditionsBookAnimator;
class ExpeditionsBookInfoViewModel;
class ExpeditionsBookItemsViewModel;
class KeysCurrencyViewModel;
class UIService;
struct LiveOpsIslandColorSettings;

// The parts of the window that have the colours of the shown island.
class ExpeditionsBookDecorationsViewModel final : public ViewModelBehaviour {
public:
    void Init(const LiveOpsIslandColorSettings& look);

    RECORD_FROM(ViewModelBehaviour, ExpeditionsBookDecorationsViewModel, _flag, _mainReward, _mainBackground)

private:
    engine::Ref<engine::Image> _flag, _mainReward, _mainBackground;
};

// The Captain's Log: a card for each event island, and a page about the chosen one.
class ExpeditionsBookViewModel final : public AnimatedWindowBase {
public:
    void Construct(UIService& ui) { _uiService = &ui; }
    // A travel from this window also closes travelWindow, which may be null. An empty id selects the first card.
    void Init(engine::Ref<UiWindowBase> travelWindow, const std::string& selectedExpeditionId);
    void OnInstructionsClicked();
    ExpeditionsBookDecorationsViewModel& Decorations() const { return *_decorations; }

    BOUND(OnInstructionsClicked)
    RECORD_FROM(AnimatedWindowBase, ExpeditionsBookViewModel, _decorations, _itemsViewModel, _infoViewModel,
                _keysCurrencyViewModel, _expeditionsBookAnimator)

private:
    void OnWindowClose() override;

    engine::Ref<ExpeditionsBookDecorationsViewModel> _decorations;
    engine::Ref<ExpeditionsBookItemsViewModel> _itemsViewModel;
    engine::Ref<ExpeditionsBookInfoViewModel> _infoViewModel;
    engine::Ref<KeysCurrencyViewModel> _keysCurrencyViewModel;
    engine::Ref<ExpeditionsBookAnimator> _expeditionsBookAnimator;
    UIService* _uiService = nullptr;
};

}  // namespace game
