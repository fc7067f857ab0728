/*
 * Windows that show the variants of one offer on a list of cards. The base class does the filling,
 * and the two final classes build on it, one of them adding a flag for its template.
 */
#pragma once

#include <vector>

#include "engine/binding/property.h"
#include "engine/math/vector.h"
#include "engine/scene/ref.h"
#include "offers/ui/windows/base_offer_window.h"

namespace game {

class OfferContentViewModel;

// The window with several variants side by side, of which the player takes one.
class BaseChooseOfferPopUpViewModel : public BaseOfferWindow {
public:
    RECORD_FROM(BaseOfferWindow, BaseChooseOfferPopUpViewModel, _panels)

protected:
    void FillContent() override;

private:
    // The position in this list is the index of the variant: panel 0 shows the first of
    // ConcreteOfferIds.
    std::vector<engine::Ref<OfferContentViewModel>> _panels;
};

class GeneralChooseOfferPopupViewModel final : public BaseChooseOfferPopUpViewModel {
    RECORD_FROM(BaseChooseOfferPopUpViewModel, GeneralChooseOfferPopupViewModel)
};

class RisingValueChooseOfferPopupViewModel final : public BaseChooseOfferPopUpViewModel {
public:
    // Set in FillContent, so it changes only with the next fill.
    engine::Property<bool> IsLiveOpsIsland{this};

    BOUND(IsLiveOpsIsland)
    RECORD_FROM(BaseChooseOfferPopUpViewModel, RisingValueChooseOfferPopupViewModel)

private:
    void FillContent() override;
};

}  // namespace game
