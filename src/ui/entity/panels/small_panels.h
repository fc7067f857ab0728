/*
 * Declares view models that hold values for bindings and turn bound clicks into events. A popup
 * writes the properties and adds its handlers to the events; when a view calls a bound click
 * method, that method raises the matching event and decides nothing itself. The tool box panel
 * differs in that one Init call sets its plain fields together.
 */
#pragma once

#include <optional>
#include <string>

#include "engine/ui/reason.h"
#include "framework/utils/time_info.h"
#include "ui/view_models/view_model_behaviour.h"

// Panels that only show what their popup has set, and pass on taps on their buttons.

namespace game {

class ProgressBar;

class CollectableBubbleOnTapViewModel : public ViewModelBehaviour {
public:
    engine::Property<std::string> Title{this};  // a text's key
    engine::Property<int> ResourceCount{this};
    engine::Property<std::string> ResourceIconPath{this};
    engine::Event<> CollectButtonClicked;

    // Views reach this through the BOUND list, while the code that opened the panel listens to the
    // event.
    void CollectButtonClick() { CollectButtonClicked(); }

    BOUND(Title, ResourceCount, ResourceIconPath, CollectButtonClick)
    RECORD_FROM(ViewModelBehaviour, CollectableBubbleOnTapViewModel)
};

// Holds no values; it only turns the bound click into an event.
class ActivateBoosterViewModel : public ViewModelBehaviour {
public:
    engine::Event<> ActivateButtonClicked;

    void ActivateButtonClick() { ActivateButtonClicked(); }

    BOUND(ActivateButtonClick)
    RECORD_FROM(ViewModelBehaviour, ActivateBoosterViewModel)
};

class UniversalMergeEntityBubbleOnTapViewModel : public ViewModelBehaviour {
public:
    engine::Event<> InfoButtonClicked;

    void InfoButtonClick() { InfoButtonClicked(); }

    BOUND(InfoButtonClick)
    RECORD_FROM(ViewModelBehaviour, UniversalMergeEntityBubbleOnTapViewModel)
};

// Has values to show but no event, so nothing comes back from this panel.
class SuperWorkerPopupViewModel : public ViewModelBehaviour {
public:
    engine::Property<float> Progress{this};
    engine::Property<TimeInfo> TimeLeft{this};

    BOUND(Progress, TimeLeft)
    RECORD_FROM(ViewModelBehaviour, SuperWorkerPopupViewModel)
};

// Its properties are set from outside one by one, but the progress bar is private and gets its
// maximum through Init alone.
class ProductResourceSourceBubbleInProgressOnTapViewModel : public ViewModelBehaviour {
public:
    engine::Property<bool> IsWithTimer{this};
    engine::Property<TimeInfo> Time{this};
    engine::Property<float> UsageProgressCurrent{this};
    engine::Property<float> UsageProgressNext{this};
    engine::Property<std::string> Header{this};  // a text's key
    engine::Event<> CompleteButtonClicked;

    // Uses _progressBar directly, so that reference has to be assigned before this call.
    void Init(int maxLevel);
    void CompleteButtonClick() { CompleteButtonClicked(); }

    BOUND(IsWithTimer, Time, UsageProgressCurrent, UsageProgressNext, Header, CompleteButtonClick)

private:
    engine::Ref<ProgressBar> _progressBar;

    RECORD_FROM(ViewModelBehaviour, ProductResourceSourceBubbleInProgressOnTapViewModel, _progressBar)
};

// Offers the two tools that tidy up the board.
class ToolBoxActionBubbleViewModel : public ViewModelBehaviour {
public:
    int SmallSortAmount = 0;
    // Empty while the small sort can be used, that is, when it is free or its amount is above 0.
    std::optional<engine::Reason> WhyNoSmallSort;
    int BigSortAmount = 0;
    std::optional<engine::Reason> WhyNoBigSort;
    int FieldObjectsAmount = 0;
    // Holds the isFree given to Init, which also removes the reasons of both sorts.
    bool IsFreeBigSort = false;
    engine::Event<> SmallSortClicked;
    engine::Event<> BigSortClicked;

    // Call this again with all four values whenever one of them changes, since assigning a field
    // alone announces nothing.
    void Init(int smallSortAmount, int bigSortAmount, int fieldObjectsAmount, bool isFree);
    void OnSmallSortClicked() { SmallSortClicked(); }
    void OnBigSortClicked() { BigSortClicked(); }

    BOUND(SmallSortAmount, WhyNoSmallSort, BigSortAmount, WhyNoBigSort, FieldObjectsAmount, IsFreeBigSort,
          OnSmallSortClicked, OnBigSortClicked)
    RECORD_FROM(ViewModelBehaviour, ToolBoxActionBubbleViewModel)
};

}  // namespace game
