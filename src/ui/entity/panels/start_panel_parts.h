/*
 * Holds the state behind the look of the start panel: header, progress bar, buttons and worker
 * counts. In three of the classes the view type selects what is shown, while the fourth works from
 * worker numbers alone. The update methods take their input as arguments and write it into bound
 * fields, so the panel that owns the parts has to call them again when workers or the view type
 * change.
 */
#pragma once

#include "ui/view_models/view_model.h"
#include "ui/view_models/view_model_behaviour.h"

// The parts of the panel that starts a producer. Each throws std::out_of_range for an unknown view type.

namespace game {

class ProgressBar;

// The order carries meaning, because code compares these values with < and <=. None has to stay
// first and MainLiveOpsSourceGenerator last, and moving a type across TwistedGenerator changes
// whether its panel can show workers.
enum class BubbleViewType {
    None,
    ProductResourceSource,
    ResourceSource,
    SourceGenerator,
    TwistedGenerator,
    ToolsResourceSource,
    MainLiveOpsResourceSource,
    MainLiveOpsSourceGenerator,
};
ENUM_NAMES(BubbleViewType, None, ProductResourceSource, ResourceSource, SourceGenerator, TwistedGenerator,
           ToolsResourceSource, MainLiveOpsResourceSource, MainLiveOpsSourceGenerator)

class ResourceSourceBubbleIdleHeaderViewModel : public ViewModel {
public:
    // After UpdateState exactly one of these three is true; before the first call none is.
    bool IsDefault = false;
    bool IsViolet = false;
    bool IsGreen = false;

    void UpdateState(BubbleViewType viewType);

    BOUND(IsDefault, IsViolet, IsGreen)
    RECORD_FROM(ViewModel, ResourceSourceBubbleIdleHeaderViewModel)
};

class ResourceSourceBubbleIdleProgressViewModel : public ViewModelBehaviour {
public:
    // At most one of the two is true, and for tools neither is.
    bool IsDefaultProgress = false;
    bool IsGeneratorProgress = false;

    void UpdateState(int maxLevel, bool isFree, BubbleViewType viewType);

    BOUND(IsDefaultProgress, IsGeneratorProgress)

private:
    // UpdateState initializes only the bar that the view type selects; the other keeps its earlier
    // state.
    engine::Ref<ProgressBar> _defaultBar;
    engine::Ref<ProgressBar> _generatorBar;

    RECORD_FROM(ViewModelBehaviour, ResourceSourceBubbleIdleProgressViewModel, _defaultBar, _generatorBar)
};

class ResourceSourceBubbleIdleButtonsViewModel : public ViewModel {
public:
    // After UpdateData exactly one of the clear, energy and workers buttons is on.
    bool IsWithClearButton = false;
    bool IsWithEnergyButton = false;
    bool IsWithWorkersButton = false;
    // Gets the same value as IsWithWorkersButton.
    bool IsWithSuperWorkersButton = false;
    int FreeWorkers = 0;  // at most the required number
    int RequiredWorkers = 0;

    void UpdateData(int freeWorkers, int requiredWorkers, bool levelHasWorkers, BubbleViewType viewType);

    BOUND(IsWithClearButton, IsWithEnergyButton, IsWithWorkersButton, IsWithSuperWorkersButton, FreeWorkers,
          RequiredWorkers)
    RECORD_FROM(ViewModel, ResourceSourceBubbleIdleButtonsViewModel)
};

class ResourceSourceBubbleIdleWorkersViewModel : public ViewModel {
public:
    // The free workers plus a super worker that may join them, at most the required number.
    engine::Property<int> AvailableWorkers{this};
    engine::Property<int> RequiredWorkers{this};
    engine::Property<bool> EnoughWorkers{this};
    engine::Property<bool> IsForTwoWorkers{this};
    engine::Property<bool> IsSuperWorkerAvailable{this};
    engine::Property<bool> OneWorkerAvailable{this};
    engine::Property<bool> TwoWorkersAvailable{this};
    // True only if two workers are needed, exactly one is free and there is a super worker.
    engine::Property<bool> WillUseSuperWorker{this};
    // True if one worker is enough, or if two are free and the super worker can stay out.
    engine::Property<bool> WontUseSuperWorker{this};

    // A super worker can replace the second worker, but not the first.
    static int CalculateAvailableWorkers(int freeWorkers, int requiredWorkers, bool hasSuperWorker);
    void UpdateData(int freeWorkers, int requiredWorkers, bool hasSuperWorker);

    BOUND(AvailableWorkers, RequiredWorkers, EnoughWorkers, IsForTwoWorkers, IsSuperWorkerAvailable, OneWorkerAvailable,
          TwoWorkersAvailable, WillUseSuperWorker, WontUseSuperWorker)
    RECORD_FROM(ViewModel, ResourceSourceBubbleIdleWorkersViewModel)
};

}  // namespace game
