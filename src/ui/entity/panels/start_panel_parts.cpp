/*
 * Works out from the view type and the worker counts which header, bar and buttons the start panel
 * shows. Header, progress and buttons check the view type before they write, so a rejected type
 * leaves their fields as they were; then they announce their plain fields together. The workers
 * part takes no view type and writes Property members instead.
 */
#include "ui/entity/panels/start_panel_parts.h"

#include "engine/binding/define_bound.h"
#include "engine/scene/define_component.h"
#include "ui/entity/widgets/progress_bar.h"

DEFINE_VIEW_MODEL(game::ResourceSourceBubbleIdleHeaderViewModel)
DEFINE_COMPONENT(game::ResourceSourceBubbleIdleProgressViewModel)
DEFINE_VIEW_MODEL(game::ResourceSourceBubbleIdleButtonsViewModel)
DEFINE_VIEW_MODEL(game::ResourceSourceBubbleIdleWorkersViewModel)

using namespace engine;

namespace game {

namespace {

void RejectUnknown(BubbleViewType viewType) {
    // None is rejected too. The upper bound has to be the last value of the enum, or types added
    // after it would throw.
    if (viewType > BubbleViewType::None && viewType <= BubbleViewType::MainLiveOpsSourceGenerator) return;
    throw std::out_of_range("viewType: no panel looks like " + std::to_string(static_cast<int>(viewType)));
}

}  // namespace

void ResourceSourceBubbleIdleHeaderViewModel::UpdateState(BubbleViewType viewType) {
    RejectUnknown(viewType);
    IsViolet = viewType == BubbleViewType::TwistedGenerator;
    IsGreen = viewType == BubbleViewType::ToolsResourceSource;
    IsDefault = !IsViolet && !IsGreen;
    OnPropertyChanged("IsDefault", "IsViolet", "IsGreen");
}

void ResourceSourceBubbleIdleProgressViewModel::UpdateState(int maxLevel, bool isFree, BubbleViewType viewType) {
    RejectUnknown(viewType);
    IsGeneratorProgress = viewType == BubbleViewType::TwistedGenerator;
    // Tools have no bar: both flags are false and neither bar is initialized.
    IsDefaultProgress = !IsGeneratorProgress && viewType != BubbleViewType::ToolsResourceSource;
    if (IsDefaultProgress) _defaultBar->Init(maxLevel, isFree);
    if (IsGeneratorProgress) _generatorBar->Init(maxLevel, isFree);
    OnPropertyChanged("IsDefaultProgress", "IsGeneratorProgress");
}

void ResourceSourceBubbleIdleButtonsViewModel::UpdateData(int freeWorkers, int requiredWorkers, bool levelHasWorkers,
                                                          BubbleViewType viewType) {
    RejectUnknown(viewType);
    bool isTools = viewType == BubbleViewType::ToolsResourceSource;
    // For tools on a level with workers, 1 required worker turns both worker buttons on, and 0
    // required turns both off.
    IsWithWorkersButton = IsWithSuperWorkersButton = isTools && levelHasWorkers && requiredWorkers != 0;
    // A ProductResourceSource on a level without workers gets no energy button; the other types
    // except tools get one on any level.
    IsWithEnergyButton = !isTools && (levelHasWorkers || viewType != BubbleViewType::ProductResourceSource);
    // The fallback, for instance for tools that require no workers.
    IsWithClearButton = !IsWithEnergyButton && !IsWithWorkersButton;
    // With 3 free and 2 required this shows 2, so the count never exceeds what is needed.
    FreeWorkers = std::min(freeWorkers, requiredWorkers);
    RequiredWorkers = requiredWorkers;
    OnPropertyChanged("IsWithClearButton", "IsWithEnergyButton", "IsWithWorkersButton", "IsWithSuperWorkersButton",
                      "FreeWorkers", "RequiredWorkers");
}

int ResourceSourceBubbleIdleWorkersViewModel::CalculateAvailableWorkers(int freeWorkers, int requiredWorkers,
                                                                        bool hasSuperWorker) {
    // The super worker counts only next to a free normal one: with 2 required, 1 free and a super
    // worker give 2, but 0 free and a super worker give 0. With 1 required and 1 free, the minimum
    // keeps the result at 1.
    return std::min(requiredWorkers, hasSuperWorker && freeWorkers > 0 ? freeWorkers + 1 : freeWorkers);
}

void ResourceSourceBubbleIdleWorkersViewModel::UpdateData(int freeWorkers, int requiredWorkers, bool hasSuperWorker) {
    AvailableWorkers = CalculateAvailableWorkers(freeWorkers, requiredWorkers, hasSuperWorker);
    RequiredWorkers = requiredWorkers;
    // Counts the super worker as well, so 1 free and a super worker are enough for 2.
    EnoughWorkers = AvailableWorkers >= requiredWorkers;
    IsForTwoWorkers = requiredWorkers > 1;
    IsSuperWorkerAvailable = hasSuperWorker;
    OneWorkerAvailable = freeWorkers > 0;
    TwoWorkersAvailable = freeWorkers > 1;
    // Reads IsForTwoWorkers back, so it has to be set above first.
    WillUseSuperWorker = IsForTwoWorkers && freeWorkers == 1 && hasSuperWorker;
    // Not the opposite of the flag above: when two workers are needed and none is free, or there
    // is no super worker, both are false.
    WontUseSuperWorker = (TwoWorkersAvailable && hasSuperWorker) || !IsForTwoWorkers;
}

}  // namespace game
