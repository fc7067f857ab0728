#pragma once

#include <string>

#include "engine/binding/bound.h"
#include "engine/binding/property.h"
#include "engine/scene/component.h"
#include "engine/scene/ref.h"
#include "engine/scene/template.h"
#include "simulation/entities/entity_ptr.h"
#include "ui/rewards/reward_view_model_behaviour.h"
#include "ui/view_models/view_model_behaviour.h"
#include "ui/windows/animated_window_base.h"

namespace engine {
class Animator;
class Object;
}  // namespace engine

namespace game {

// One of the two things that the next collection brings.
class AviaryRewardViewModel final : public RewardViewModelBehaviour {
public:
    engine::Property<bool> ShowSecondaryIcon{this};

    void Animate();

    BOUND(ShowSecondaryIcon)
    RECORD_FROM(RewardViewModelBehaviour, AviaryRewardViewModel, animator, mainTrigger)

private:
    engine::Ref<engine::Animator> animator;
    std::string mainTrigger;
};

// The collections that are left before the aviary needs a repair, as a bar with a segment for each.
class AviaryRepairViewModel final : public ViewModelBehaviour, public engine::IUpdated {
public:
    engine::Property<int> MaxUsesCount{this};
    engine::Property<int> UsesCount{this};
    engine::Property<float> UsesShare{this};

    void SetEntity(EntityPtr aviary);
    void OnUpdate() override { UpdateUsesCounter(); }

    BOUND(MaxUsesCount, UsesCount, UsesShare)
    RECORD_FROM(ViewModelBehaviour, AviaryRepairViewModel, separatorTemplate, container)

private:
    void UpdateUsesCounter();

    engine::TemplateRef separatorTemplate;
    engine::Ref<engine::Object> container;

    EntityPtr _aviary;
};

// The help on aviaries. All of it is in its template.
class AviaryTutorialViewModel final : public AnimatedWindowBase {
    RECORD_FROM(AnimatedWindowBase, AviaryTutorialViewModel)
};

}  // namespace game
