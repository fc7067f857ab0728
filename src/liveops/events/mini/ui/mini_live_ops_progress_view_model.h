#pragma once

#include <memory>

#include "engine/graphics/sprite_ref.h"
#include "engine/time/time_span.h"
#include "ui/view_models/view_model_behaviour.h"

namespace game {

class IBoosterService;
class MiniLiveOpsCurrencyAnimator;
class MiniLiveOpsProcessor;
class MiniLiveOpsRuntimeData;
class OfferContentItem;
class OfferRewardIconHelper;

// Whether the event rests, or has only its closing window left.
bool IsOver(const MiniLiveOpsProcessor& event);

// The time left, and the way to the next level.
class MiniLiveOpsProgressViewModel final : public ViewModelBehaviour, public engine::IUpdated {
public:
    engine::Property<float> ProgressFill{this};
    engine::Property<engine::TimeSpan> Timer{this};
    engine::Property<bool> OfferIsBought{this};
    engine::Property<bool> HasNextLevel{this};
    engine::Property<bool> FinalRewardIsCollected{this};
    engine::Property<int> CurrentProgress{this};
    engine::Property<int> NextLevelProgress{this};
    engine::Property<engine::SpriteRef> CurrencyIcon{this};
    engine::Property<bool> IsInstantBooster{this};  // the next level's reward
    engine::Property<bool> LiveOpsIsOver{this};

    void Construct(IBoosterService& boosters, OfferRewardIconHelper& icons);
    void Init(const MiniLiveOpsProcessor& event);
    void OnUpdate() override;

    BOUND(ProgressFill, Timer, OfferIsBought, HasNextLevel, FinalRewardIsCollected, CurrentProgress, NextLevelProgress,
          CurrencyIcon, IsInstantBooster, LiveOpsIsOver)
    RECORD_FROM(ViewModelBehaviour, MiniLiveOpsProgressViewModel, item, currencyAnimator)

private:
    void UpdateRewardPreview();

    engine::Ref<OfferContentItem> item;
    engine::Ref<MiniLiveOpsCurrencyAnimator> currencyAnimator;

    const IBoosterService* _boosters = nullptr;
    const OfferRewardIconHelper* _icons = nullptr;
    const MiniLiveOpsProcessor* _event = nullptr;
    std::shared_ptr<const MiniLiveOpsRuntimeData> _run;
    int _shownLevel = 0;
};

}  // namespace game
