/*
 * Declares the pieces of the tour's map. The common base turns a status into a sprite, a
 * visibility and a fade, and steps and roads differ in where the status comes from: a step reads
 * its graph node, a road the steps at its ends. Steps and roads refer to each other, and updates
 * run from step to road.
 */
#pragma once

#include <functional>
#include <optional>
#include <string>
#include <vector>

#include "engine/binding/property.h"
#include "engine/graphics/sprite_ref.h"
#include "engine/math/vector.h"
#include "engine/motion/tween.h"
#include "engine/scene/ref.h"
#include "framework/rewards/reward_entry.h"
#include "liveops/events/tour/pelko_show_graph.h"
#include "ui/view_models/view_model_behaviour.h"

namespace engine {
class Animator;
class CanvasGroup;
}  // namespace engine

namespace game {

class IConfigManager;
class PelkoShowRewardPlaceholderViewModel;
class PelkoShowStep;
class RewardProcessor;

// A step or a piece of road, in the look of its status.
class PelkoShowRoadElement : public ViewModelBehaviour {
public:
    engine::Property<engine::SpriteRef> Picture{this};
    // True for the status Available alone.
    engine::Property<bool> IsAvailable{this};

    BOUND(Picture, IsAvailable)
    RECORD_FROM(ViewModelBehaviour, PelkoShowRoadElement, canvasGroup, defaultSprite, completedSprite, activeSprite,
                animationDuration)

protected:
    // Only hiding is animated; other statuses take effect at once and cancel a fade in progress.
    void Draw(RoadElementStatus status, bool isAnimated);

private:
    engine::Ref<engine::CanvasGroup> canvasGroup;
    engine::SpriteRef defaultSprite, completedSprite, activeSprite;
    float animationDuration = 0.5f;
    engine::Tween _fade;
};

// Declared early because a road refers to steps and a step refers to roads.
class PelkoShowStepViewModel;

class PelkoShowRoadViewModel final : public PelkoShowRoadElement {
public:
    engine::Ref<PelkoShowStepViewModel> Prev, Next;

    // Takes the status from the steps at its two ends.
    void UpdateVisuals(bool isAnimated);

    RECORD_FROM(PelkoShowRoadElement, PelkoShowRoadViewModel, Prev, Next)

private:
    std::optional<RoadElementStatus> _status;  // none before it is first drawn
};

class PelkoShowStepViewModel final : public PelkoShowRoadElement {
public:
    // Must equal the id of a step in the graph, as the window uses it to find both the node and
    // this view.
    std::string ID;
    engine::Vector2 BikePlacement;  // in the map

    void Construct(IConfigManager& configs, RewardProcessor& rewards);
    // Must come before Status, Rewards and UpdateVisuals, which read the step without a null
    // check. The step is kept by pointer and must outlive its use here.
    void Init(PelkoShowStep& step, std::function<void(const std::string&)> onTap);
    RoadElementStatus Status() const { return _step->Status(); }
    // Null when it shows no rewards.
    PelkoShowRewardPlaceholderViewModel* Placeholder() const { return _placeholder.Get(); }
    // Built anew from the config on each call and run through the reward processor, so the layout,
    // the withheld amount and the claim animation use the same rules.
    RewardEntries Rewards() const;
    // Also updates the roads that belong to it.
    void UpdateVisuals(bool isAnimated);
    void AnimateRewardsJump();
    void OnClick() { _onTap(ID); }

    BOUND(OnClick)
    RECORD_FROM(PelkoShowRoadElement, PelkoShowStepViewModel, ID, BikePlacement, AssignedRoads, placeholders,
                rewardsAnimator)

private:
    void SetUpRewards();

    std::vector<engine::Ref<PelkoShowRoadViewModel>> AssignedRoads;
    // Alternative layouts, of which at most one is active after Init; the first that fits wins.
    std::vector<engine::Ref<PelkoShowRewardPlaceholderViewModel>> placeholders;
    engine::Ref<engine::Animator> rewardsAnimator;

    const IConfigManager* _configs = nullptr;
    RewardProcessor* _rewards = nullptr;
    PelkoShowStep* _step = nullptr;
    engine::Ref<PelkoShowRewardPlaceholderViewModel> _placeholder;
    std::function<void(const std::string&)> _onTap;
};

}  // namespace game
