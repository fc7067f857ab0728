#include "offers/ui/overlay/offer_info_controller.h"

#include <algorithm>

#include "engine/records/define.h"
#include "engine/scene/define_component.h"
#include "engine/scene/object.h"
#include "engine/scene/ref.h"
#include "engine/ui/canvas.h"
#include "offers/ui/overlay/ui_offers_info_service.h"
#include "ui/windows/animated_window_base.h"

DEFINE_RECORD(game::OfferInfoData)
DEFINE_COMPONENT(game::OfferInfoController)

namespace game {

using namespace engine;

AnimatedWindowBase& OfferInfoController::Window() const { return *Ref(Owner().Get<AnimatedWindowBase>()); }

int OfferInfoController::SortingOrder() const { return Ref(Owner().Get<Canvas>())->SortingOrder; }

bool OfferInfoController::Matches(std::string_view currencyId) const {
    return InfoData.ShowCurrenciesDynamically && std::ranges::count(_rewardIds, currencyId) > 0;
}

void OfferInfoController::Open() {
    _rewardIds.clear();
    _service->OnWindowOpen(*this);
}

void OfferInfoController::SetResources(std::span<const std::string> ids) {
    _rewardIds.insert(_rewardIds.end(), ids.begin(), ids.end());
    _service->SetupBasicInfoData(*this);
}

void OfferInfoController::Close() { _service->OnWindowClose(*this); }

void OfferInfoController::HandleClose() const { Window().Close(); }

bool OfferInfoController::HandleTryClose() const {
    if (_tryClose) return _tryClose();
    HandleClose();
    return true;
}

}  // namespace game
