#pragma once

#include <string>

#include "engine/binding/property.h"
#include "engine/math/vector.h"
#include "engine/scene/component.h"
#include "engine/scene/ref.h"
#include "ui/view_models/view_model_behaviour.h"

namespace engine {
class Object;
class Skeleton;
}  // namespace engine

namespace game {

class IConfigManager;
struct PiggyBankOfferConfig;
struct PiggyBankOfferData;

class PiggyBankStateAnimator final : public engine::Component {
public:
    void UpdateState(bool isFull);
    // The object that the savings fly from.
    engine::Object& FlightStart() const;

    RECORD_FROM(engine::Component, PiggyBankStateAnimator, _skeleton, _energyIcon)

private:
    engine::Ref<engine::Skeleton> _skeleton;
    engine::Ref<engine::Object> _energyIcon;
};

// Shows what the piggy bank saves, and how much it holds.
class PiggyBankStateViewModel final : public ViewModelBehaviour {
public:
    std::string Title;
    std::string Description;
    std::string ResourceIcon;
    float Progress = 0;
    bool CanPurchase = false;
    bool IsFull = false;
    bool IsEnergy = false;
    bool IsWand = false;
    bool IsSoft = false;
    bool IsHard = false;
    engine::Property<bool> IsInfoVisible{this};
    engine::Ref<PiggyBankStateAnimator> StateAnimator;

    void Construct(IConfigManager& configs) { _configs = &configs; }
    // Without a record, nothing can be taken.
    void UpdateState(const PiggyBankOfferConfig& config, const PiggyBankOfferData* record);
    void InfoButtonClick() { IsInfoVisible = !IsInfoVisible; }

    BOUND(Title, Description, ResourceIcon, Progress, CanPurchase, IsFull, IsEnergy, IsWand, IsSoft, IsHard,
          IsInfoVisible, InfoButtonClick)
    RECORD_FROM(ViewModelBehaviour, PiggyBankStateViewModel, StateAnimator)

private:
    const IConfigManager* _configs = nullptr;
};

}  // namespace game
