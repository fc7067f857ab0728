/*
 * Shows the first variant of an offer on the panel for its placement, and sells that same resolved
 * copy. Derived windows add their own details through UpdateAdditionalInfo, which runs only after
 * the variant has been resolved and shown on its placement. The harbor window uses it for a house
 * icon and a second title.
 */
#include "offers/ui/windows/standard_offer_windows.h"

#include "engine/log/log.h"
#include "engine/scene/component.h"
#include "engine/scene/define_component.h"
#include "engine/scene/object.h"
#include "engine/skeleton/skeleton.h"
#include "offers/house_part_trigger.h"
#include "ui/view_models/icon_path.h"

namespace game {

using namespace engine;

void BaseStandardOfferPopUpViewModel::FillContent() {
    _targetConcreteConfig = Resolve(0);
    // TryBuy checks the same optional, so without a variant the button does nothing.
    if (!_targetConcreteConfig) return;
    BestValue = _targetConcreteConfig->BestPrice;
    const std::string& placement = _targetConcreteConfig->PlacementId;
    // If no main panel belongs to the placement, the panels stay as they are instead of all being
    // hidden.
    if (_mainPanels.Contains(placement)) {
        for (const auto& [id, panel] : _mainPanels) panel->SetActive(id == placement);
    }
    if (!ShowOnPlacement(_states, *_targetConcreteConfig)) return LogError("Not found placement " + placement);
    UpdateAdditionalInfo();
}

void BaseStandardOfferPopUpViewModel::TryBuy() {
    if (_targetConcreteConfig) TakeAndClose(*_targetConcreteConfig);
}

void BuildingHarborStandardPopupViewModel::UpdateAdditionalInfo() {
    // An offer without such a trigger leaves HouseIcon unchanged.
    if (std::optional<HousePartTrigger> trigger = HousePartTrigger::Of(*TargetCommonConfig))
        HouseIcon = IconPathOf(_context->Configs, trigger->HouseId);
    const std::string* own = secondaryTitleDictionary.Find(ID);
    // The "Default" entry is needed as soon as one offer id has no title of its own.
    SecondaryTitle = own ? *own : secondaryTitleDictionary.At("Default");
}

class ZooOfferStandardPopupAnimator final : public Component {
    void OnEnabled() override {
        // Each time the component is enabled, the intro starts over on track 0, with the looping
        // idle queued behind it.
        _skeleton->SetAnimation(0, "Intro", false);
        _skeleton->AddAnimation(0, "Idle", true);
    }

    Ref<Skeleton> _skeleton;
    RECORD_FROM(Component, ZooOfferStandardPopupAnimator, _skeleton)
};

}  // namespace game

// The animator is declared only in this file, so it has to be registered here.
DEFINE_COMPONENT(game::BaseStandardOfferPopUpViewModel)
DEFINE_COMPONENT(game::BuildingHarborStandardPopupViewModel)
DEFINE_COMPONENT(game::GeneralStandardPopupViewModel)
DEFINE_COMPONENT(game::CurrencyStandardPopupViewModel)
DEFINE_COMPONENT(game::HardStandardPopupViewModel)
DEFINE_COMPONENT(game::ProgressStandardPopupViewModel)
DEFINE_COMPONENT(game::ZooOfferStandardPopupViewModel)
DEFINE_COMPONENT(game::ZooOfferStandardPopupAnimator)
