#pragma once

#include <string>

#include "engine/binding/property.h"
#include "engine/collections/ordered_map.h"
#include "engine/math/vector.h"
#include "engine/scene/ref.h"
#include "offers/ui/windows/base_offer_window.h"
#include "ui/view_models/view_model_behaviour.h"

namespace game {

class DoubleOfferProcessor;
class OfferContentViewModel;
class RewardObjectUIController;

// One part of a double offer. Its card shows the tiles.
class DoubleOfferContentPanel final : public ViewModelBehaviour {
public:
    engine::Ref<OfferContentViewModel> ContentViewModel;
    engine::Property<bool> ShowBuyButton{this};
    engine::Property<bool> ShowAlphaPanel{this};

    void SetOpen(bool isOpen) {
        ShowBuyButton = isOpen;
        ShowAlphaPanel = !isOpen;
    }

    BOUND(ShowBuyButton, ShowAlphaPanel)
    RECORD_FROM(ViewModelBehaviour, DoubleOfferContentPanel, ContentViewModel)
};

// The window with parts that are taken one by one. The last part can be taken when all others have been.
class DoubleOfferPopupViewModel final : public BaseOfferWindow {
public:
    engine::Property<bool> IsBig{this};
    engine::Property<bool> BestPrice{this};
    engine::Property<bool> IsLiveOpsIsland{this};

    void Close() override;

    BOUND(IsBig, BestPrice, IsLiveOpsIsland)
    RECORD_FROM(BaseOfferWindow, DoubleOfferPopupViewModel, _contentPanels, _rewardObjectUIController)

private:
    void FillContent() override;
    void OnBeforeClose() override;
    void OnTake(DoubleOfferContentPanel& part);
    void UpdateFreePart(const DoubleOfferProcessor& offer);
    void GiveUncollected();

    engine::OrderedMap<std::string, engine::Ref<DoubleOfferContentPanel>> _contentPanels;  // by placement
    engine::Ref<RewardObjectUIController> _rewardObjectUIController;
    engine::Ref<DoubleOfferContentPanel> _freePart;
};

}  // namespace game
