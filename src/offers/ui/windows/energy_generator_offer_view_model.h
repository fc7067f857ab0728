#pragma once

#include <optional>

#include "engine/binding/property.h"
#include "engine/math/vector.h"
#include "engine/scene/component.h"
#include "engine/scene/ref.h"
#include "offers/ui/windows/base_offer_window.h"
#include "save/config/liveops/offer_configs.h"
#include "save/config/map_level_type.h"

namespace engine {
class Skeleton;
}

namespace game {

class IEnergyGeneratorOfferService;

// The picture of the generator: it unfolds when the window opens, and folds up when it closes.
class EnergyGeneratorOfferAnimator final : public engine::Component {
public:
    void Init(MapLevelType level);
    void OnOpen();
    void OnClose();

    RECORD_FROM(engine::Component, EnergyGeneratorOfferAnimator, _skeleton)

private:
    engine::Ref<engine::Skeleton> _skeleton;
    bool _isOpen = false;
};

// Brings a generator, or restarts the one that has run out.
class EnergyGeneratorOfferViewModel final : public BaseOfferWindow {
public:
    engine::Property<bool> IsDiscount{this};  // the offer is to restart a generator
    engine::Property<int> EnergyPerDay{this};
    engine::Property<int> AccessDays{this};

    void Construct(IEnergyGeneratorOfferService& generators) { _generators = &generators; }
    bool TryClose() override;
    void TryBuy();
    void ShowInstructions();

    BOUND(IsDiscount, EnergyPerDay, AccessDays, TryBuy, ShowInstructions)
    RECORD_FROM(BaseOfferWindow, EnergyGeneratorOfferViewModel, _generatorAnimator)

private:
    void FillContent() override;
    bool MustShowSwitchPanel() const override { return FindDiscount().has_value(); }
    void OnCloseConfirmed() override;
    void OnBeforeClose() override { _generatorAnimator->OnClose(); }
    // The index of the last BestPrice variant.
    std::optional<size_t> FindDiscount() const;

    engine::Ref<EnergyGeneratorOfferAnimator> _generatorAnimator;
    IEnergyGeneratorOfferService* _generators = nullptr;
    std::optional<OfferConcreteConfig> _targetConcreteConfig;
};

}  // namespace game
