#include "offers/ui/overlay/window_offer_info_view_model.h"

#include <utility>

#include "engine/animation/animator.h"
#include "engine/scene/define_component.h"
#include "engine/ui/canvas.h"
#include "offers/ui/buttons/offer_buttons_panel_view_model.h"
#include "offers/ui/overlay/offer_info_controller.h"
#include "ui/hud/currencies/currencies_panel_view_model.h"
#include "ui/hud/game_ui_view_model.h"

DEFINE_COMPONENT(game::WindowOfferInfoViewModel)

namespace game {

using namespace engine;

void WindowOfferInfoViewModel::OnWindowOpen(OfferInfoController& target) {
    if (IsClosing) {
        CancelClose();
        Animator().Rebind();
    }
    _target = target;
    MapLevelType = *_hud->MapLevelType;
}

void WindowOfferInfoViewModel::SetOrder(int order) { _canvas->SortingOrder = order; }

void WindowOfferInfoViewModel::TryCloseTargetWindow() {
    if (_target && !_target->HandleTryClose()) return;
    _target = nullptr;
    Close();
}

void WindowOfferInfoViewModel::CloseTargetWindow() {
    if (Ref target = std::exchange(_target, nullptr)) target->HandleClose();
    Close();
}

}  // namespace game
