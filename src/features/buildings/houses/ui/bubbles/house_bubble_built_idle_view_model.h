#pragma once

#include <vector>

#include "engine/scene/component.h"
#include "engine/scene/ref.h"
#include "engine/scene/template.h"
#include "ui/view_models/view_model_behaviour.h"

namespace engine {
class Animator;
class Image;
class Object;
}  // namespace engine

namespace game {

enum class HouseStarAnimationState { Idle, Ready, Upgrade };

// One star.
class HouseBubbleBuiltIdleRankView : public engine::Component {
public:
    float Progress() const;
    void Setup(float progress);
    void SetState(HouseStarAnimationState animationState);

    RECORD_FROM(engine::Component, HouseBubbleBuiltIdleRankView, _fill, animator)

private:
    engine::Ref<engine::Image> _fill;
    engine::Ref<engine::Animator> animator;
};

// A house's rank as a row of stars.
class HouseBubbleBuiltIdleViewModel : public ViewModelBehaviour {
public:
    void Init(int ranksCount);
    // 2.5 fills two stars and a half.
    void SetProgress(float progress);
    // These two change the first star that isn't full.
    void SetHighlightedState(bool isActive);
    void PlayUpgradeAnimation();

    RECORD_FROM(ViewModelBehaviour, HouseBubbleBuiltIdleViewModel, _starTemplate, _ranksRoot)

private:
    HouseBubbleBuiltIdleRankView* NextStar() const;

    engine::TemplateRef _starTemplate;
    engine::Ref<engine::Object> _ranksRoot;
    std::vector<engine::Ref<HouseBubbleBuiltIdleRankView>> _rankViews;
    engine::Ref<HouseBubbleBuiltIdleRankView> _highlightedView;
};

}  // namespace game
