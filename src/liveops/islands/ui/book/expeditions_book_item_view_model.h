#pragma once

#include <functional>

#include "ui/view_models/view_model_behaviour.h"

namespace engine {
class Animator;
class Image;
}  // namespace engine

namespace game {

class MapIndicationService;
struct ExpeditionConfig;
struct LiveOpsIslandColorMapLevelSettings;
struct LiveOpsIslandColorSettings;
struct LiveOpsIslandConfig;

enum class ExpeditionsBookItemState { None, Active, Soon, Passed, Empty };
ENUM_NAMES(ExpeditionsBookItemState, None, Active, Soon, Passed, Empty)

class ExpeditionsBookItemAnimator final : public engine::Component {
public:
    void PlaySelect() const;
    void PlayDeselect() const;
    void SetSelected() const;
    void PlayFlagReached() const;
    void SetFlagReached() const;

    RECORD_FROM(engine::Component, ExpeditionsBookItemAnimator, _cardAnimator, _flagAnimator)

private:
    engine::Ref<engine::Animator> _cardAnimator, _flagAnimator;
};

class ExpeditionsBookItemDecorationViewModel final : public ViewModelBehaviour {
public:
    void Init(const LiveOpsIslandColorSettings& look);

    RECORD_FROM(ViewModelBehaviour, ExpeditionsBookItemDecorationViewModel, _flag, _main)

private:
    engine::Ref<engine::Image> _flag, _main;
};

// A card of the book. Each state has a template of its own.
class ExpeditionsBookItemViewModel final : public ViewModelBehaviour {
public:
    using Click = std::function<void(ExpeditionsBookItemViewModel&)>;

    ExpeditionsBookItemState State = ExpeditionsBookItemState::None;
    const game::ExpeditionConfig* ExpeditionConfig = nullptr;  // null on an empty card
    const LiveOpsIslandConfig* LiveOpsConfig = nullptr;        // set only for an island that runs, or that comes next
    bool IsSelected = false;
    engine::Property<bool> HasIndication{this};
    engine::Property<bool> IsCompleted{this};

    void Construct(MapIndicationService& indications, const LiveOpsIslandColorMapLevelSettings& settings);
    void Init(const game::ExpeditionConfig* expedition, const LiveOpsIslandConfig* liveOp, Click onClick);
    void OnClick() { _onClick(*this); }
    const ExpeditionsBookItemAnimator& Animator() const { return *_animator; }

    BOUND(HasIndication, IsCompleted, OnClick)
    RECORD_FROM(ViewModelBehaviour, ExpeditionsBookItemViewModel, State, _animator, _decorations)

private:
    engine::Ref<ExpeditionsBookItemAnimator> _animator;
    engine::Ref<ExpeditionsBookItemDecorationViewModel> _decorations;  // null on an empty card
    MapIndicationService* _indications = nullptr;
    const LiveOpsIslandColorMapLevelSettings* _settings = nullptr;
    Click _onClick;
};

}  // namespace game
