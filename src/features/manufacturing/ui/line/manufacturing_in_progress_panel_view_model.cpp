/*
 * Keeps the machine's item in step with the line of one house. SetEntity takes the house, and
 * UpdateCurrentItem shows its goods or empties the slot; from then on OnUpdate refreshes timer and
 * price. Activating the item calls back into AnimateStartProduction, whose fade holds those
 * updates until it ends.
 */
#include "features/manufacturing/ui/line/manufacturing_in_progress_panel_view_model.h"

#include "engine/motion/object_tweens.h"
#include "engine/scene/define_component.h"
#include "engine/ui/widgets/image.h"
#include "features/manufacturing/manufacturing_helper_service.h"
#include "features/manufacturing/manufacturing_service.h"
#include "features/manufacturing/ui/line/current_manufacturing_item_view_model.h"
#include "features/manufacturing/ui/window/manufacturing_popup_view_model.h"
#include "save/config/entities/item_configs.h"
#include "save/constants.h"
#include "simulation/components/building_components.h"
#include "simulation/entities/game_entity.h"
#include "ui/hud/toasts/i_toasts.h"

DEFINE_COMPONENT(game::ManufacturingInProgressPanelViewModel)

namespace game {

using namespace engine;

// Read before a fade can change the tint, since each fade ends at this colour.
void ManufacturingInProgressPanelViewModel::OnCreated() { _normalColor = inProgressImage->Tint; }

void ManufacturingInProgressPanelViewModel::Attach(ManufacturingPopupViewModel& window) { _window = window; }

void ManufacturingInProgressPanelViewModel::SetEntity(const EntityPtr& house) {
    _house = house;
    // A house with nothing in progress doesn't reach AnimateStartProduction, so a fade left from
    // the previous house is stopped here.
    _fadeIn.Kill();
    SkipAvailable = true;
    UpdateCurrentItem();
}

const ManufacturingComponent& ManufacturingInProgressPanelViewModel::Line() const {
    return _house->Get<ManufacturingComponent>();
}

void ManufacturingInProgressPanelViewModel::UpdateCurrentItem() {
    if (Line().GoodsInProgress.empty()) return DisableCurrentItem();
    currentItem->SetIsActive(true);
    currentItem->Icon = _catalogue->GetGoodsConfig(Line().GoodsInProgress).IconPath;
    // Comes before ShowTime, because TimeProgress divides by the total time set here.
    RecalculateProductionTime();
    // Shown once by hand, as the fade just started keeps OnUpdate from doing it.
    ShowTime(false);
}

void ManufacturingInProgressPanelViewModel::DisableCurrentItem() {
    currentItem->SetIsActive(false);
    currentItem->SetCanSkip(false, false);
}

void ManufacturingInProgressPanelViewModel::RecalculateProductionTime() {
    currentItem->TotalTime = static_cast<float>(_catalogue->GetGoodsConfig(Line().GoodsInProgress).ProductionTime);
}

void ManufacturingInProgressPanelViewModel::OnUpdate() {
    if (_house && !Line().GoodsInProgress.empty() && !_fadeIn.IsActive()) ShowTime(true);
}

void ManufacturingInProgressPanelViewModel::ShowTime(bool isFromUpdate) {
    // Read once, so that the timer, the price and the button agree with each other.
    const TimeSpan left = _manufacturing->GetManufacturingTimeLeft(Line());
    currentItem->SetTimeLeft({_catalogue->GetGoodsProductionTime(Line().GoodsInProgress), left});
    currentItem->SkipPrice = _manufacturing->GetSkipPrice(left);
    // Goods that are due, with zero or negative time left, can't be skipped, although the price is
    // still at least 1.
    currentItem->SetCanSkip(left > TimeSpan(), isFromUpdate);
}

Tween ManufacturingInProgressPanelViewModel::AnimateStartProduction() {
    _fadeIn.Kill();
    // Made transparent at once, so the image doesn't show at full strength before the fade begins.
    inProgressImage->Tint = _normalColor.WithAlpha(0);
    return _fadeIn = TintTo(*inProgressImage, _normalColor, startAnimationDuration);
}

Task<> ManufacturingInProgressPanelViewModel::SkipProductionTimerButtonClick() {
    if (!SkipAvailable || _window->IsClosing) co_return;
    // Fetched before the wait: the panel may be gone when the skip returns, and its members must
    // not be read after that.
    IToasts& toasts = *_toasts;
    const bool couldPay = co_await _manufacturing->SkipManufacturingProducingTime(_house);
    if (!couldPay) toasts.ShowNotEnoughResourcesBubble(Constants::kHardCurrencyId, true);
}

}  // namespace game
