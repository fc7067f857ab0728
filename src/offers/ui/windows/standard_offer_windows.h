#pragma once

#include <optional>
#include <string>

#include "engine/binding/property.h"
#include "engine/collections/ordered_map.h"
#include "engine/math/vector.h"
#include "engine/scene/ref.h"
#include "offers/ui/cards/offer_content_panel.h"
#include "offers/ui/windows/base_offer_window.h"
#include "save/config/liveops/offer_configs.h"

namespace engine {
class Object;
}

namespace game {

// The window with one variant, on the panel for its placement.
class BaseStandardOfferPopUpViewModel : public BaseOfferWindow {
public:
    engine::Property<bool> BestValue{this};

    void TryBuy();

    BOUND(BestValue, TryBuy)
    RECORD_FROM(BaseOfferWindow, BaseStandardOfferPopUpViewModel, _mainPanels, _states)

protected:
    virtual void UpdateAdditionalInfo() {}

private:
    void FillContent() override;

    // this and _states are sorted by placement
    engine::OrderedMap<std::string, engine::Ref<engine::Object>> _mainPanels;
    OfferPlacements _states;
    std::optional<OfferConcreteConfig> _targetConcreteConfig;
};

// Shows the house whose part has brought the offer.
class BuildingHarborStandardPopupViewModel final : public BaseStandardOfferPopUpViewModel {
public:
    engine::Property<std::string> HouseIcon{this};
    engine::Property<std::string> SecondaryTitle{this};

    BOUND(HouseIcon, SecondaryTitle)
    RECORD_FROM(BaseStandardOfferPopUpViewModel, BuildingHarborStandardPopupViewModel, secondaryTitleDictionary)

private:
    void UpdateAdditionalInfo() override;

    engine::OrderedMap<std::string, std::string> secondaryTitleDictionary;  // by the offer's id, or "Default"
};

// These windows differ only in their templates, which are found by the class's name.
class GeneralStandardPopupViewModel final : public BaseStandardOfferPopUpViewModel {
    RECORD_FROM(BaseStandardOfferPopUpViewModel, GeneralStandardPopupViewModel)
};

class CurrencyStandardPopupViewModel final : public BaseStandardOfferPopUpViewModel {
    RECORD_FROM(BaseStandardOfferPopUpViewModel, CurrencyStandardPopupViewModel)
};

class HardStandardPopupViewModel final : public BaseStandardOfferPopUpViewModel {
    RECORD_FROM(BaseStandardOfferPopUpViewModel, HardStandardPopupViewModel)
};

class ProgressStandardPopupViewModel final : public BaseStandardOfferPopUpViewModel {
    RECORD_FROM(BaseStandardOfferPopUpViewModel, ProgressStandardPopupViewModel)
};

class ZooOfferStandardPopupViewModel final : public BaseStandardOfferPopUpViewModel {
    RECORD_FROM(BaseStandardOfferPopUpViewModel, ZooOfferStandardPopupViewModel)
};

}  // namespace game
