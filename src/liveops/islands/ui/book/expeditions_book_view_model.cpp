#include "liveops/islands/ui/book/expeditions_book_view_model.h"

#include "engine/scene/define_component.h"
#include "engine/ui/widgets/image.h"
#include "liveops/islands/ui/book/expeditions_book_animator.h"
#include "liveops/islands/ui/book/expeditions_book_info_view_model.h"
#include "liveops/islands/ui/book/expeditions_book_items_view_model.h"
#include "liveops/islands/ui/book/keys_currency_view_model.h"
#include "liveops/islands/ui/island_color_settings.h"
#include "save/config/liveops/island_configs.h"
#include "ui/help/tutorial_help_view_model.h"
#include "ui/sequence/ui_service.h"

DEFINE_COMPONENT(game::ExpeditionsBookDecorationsViewModel)
DEFINE_COMPONENT(game::ExpeditionsBookViewModel)

namespace game {

using namespace engine;

void ExpeditionsBookDecorationsViewModel::Init(const LiveOpsIslandColorSettings& look) {
    _flag->Sprite = look.ExpeditionFlagSprite;
    _mainReward->Sprite = look.ExpeditionMainRewardSprite;
    _mainBackground->Sprite = look.ExpeditionMainBackgroundSprite;
}

void ExpeditionsBookViewModel::Init(Ref<UiWindowBase> travelWindow, const std::string& selectedExpeditionId) {
    _infoViewModel->Init(std::move(travelWindow));
    _itemsViewModel->Init(*this, selectedExpeditionId);
    _keysCurrencyViewModel->Init();
    _expeditionsBookAnimator->StartPlay();
}

void ExpeditionsBookViewModel::OnInstructionsClicked() {
    const ExpeditionConfig* island = _infoViewModel->ExpeditionConfig;
    if (IsClosing || !island) return;
    _uiService->ShowWindow<TutorialHelpViewModel>(
        [page = "Expeditions-" + island->LevelId](TutorialHelpViewModel& help) { help.ShowClosable(page, "Velmira"); });
}

void ExpeditionsBookViewModel::OnWindowClose() {
    _keysCurrencyViewModel->Release();
    _expeditionsBookAnimator->CancelAnimation();
}

}  // namespace game
