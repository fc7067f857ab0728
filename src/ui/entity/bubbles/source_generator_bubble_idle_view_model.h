#pragma once

#include "ui/view_models/view_model.h"
#include "ui/view_models/view_model_behaviour.h"

namespace game {

// One star.
class SourceGeneratorBubbleIdleRankView : public ViewModel {
public:
    engine::Property<float> Fill{this};

    BOUND(Fill)
    RECORD_FROM(ViewModel, SourceGeneratorBubbleIdleRankView)
};

// A generator's rank as a row of stars.
class SourceGeneratorBubbleIdleViewModel : public ViewModelBehaviour {
public:
    engine::ObservableList<SourceGeneratorBubbleIdleRankView> Ranks;

    void Init(int rankCount);
    // 2.5 fills two stars and a half.
    void SetProgress(float progress);

    BOUND(Ranks)
    RECORD_FROM(ViewModelBehaviour, SourceGeneratorBubbleIdleViewModel)
};

}  // namespace game
